/*
 * Describes message types, message categories, the actions on a message and the kinds of
 * conversation, with one table for each enumeration. Types and categories meet in NewsFeedType:
 * the row of a type names the feed it belongs to, and most category rows name a feed as well.
 * Actions and conversations carry wire texts instead and have no feed. A table is built when its
 * TableOf is first called and is shared by all later calls, so no setup has to run beforehand.
 */
#include "core/enums/Messages.h"

#include "core/enums/EnumTable.h"
#include "core/enums/NewsFeedType.h"

namespace zorna {

// Ties the server's number of a message, through its enumerator, to a name and a news feed. The
// compiler does not compare the rows with the enumeration, so a type added to the header alone
// still compiles while it has no row here.
template <>
const EnumTable& TableOf<MessageType>() {
    using enum MessageType;
    // Rows are grouped mainly by feed and not by number: the first three are 10, 10000 and 11.
    // That is harmless because each row carries its own enumerator. Welcome stands next to the
    // Game rows but belongs to GameWorld, like the two honor titles near the end. Only
    // EventSpaceObjectEspionageReport and FleetCrushedReport set hasNoDetails. No type is put into
    // the Favourites feed; that one appears only among the categories. Unknown names no feed and
    // keeps the default of the attributes.
    static const EnumTable table(Unknown,
        {
            {EspionageReport, "EspionageReport", {.newsFeed = NewsFeedType::Fleet}},
            {EspionageWarning, "EspionageWarning", {.newsFeed = NewsFeedType::Fleet}},
            {EventSpaceObjectEspionageReport, "EventSpaceObjectEspionageReport",
                {.newsFeed = NewsFeedType::Fleet, .hasNoDetails = true}},
            {CombatReport, "CombatReport", {.newsFeed = NewsFeedType::Fleet}},
            {FleetCrushedReport, "FleetCrushedReport", {.newsFeed = NewsFeedType::Fleet, .hasNoDetails = true}},
            {ExpeditionReport, "ExpeditionReport", {.newsFeed = NewsFeedType::Fleet}},
            {MissileAttackReport, "MissileAttackReport", {.newsFeed = NewsFeedType::Fleet}},
            {FleetReturn, "FleetReturn", {.newsFeed = NewsFeedType::Fleet}},
            {FleetTransport, "FleetTransport", {.newsFeed = NewsFeedType::Fleet}},
            {DiscoverLifeformReport, "DiscoverLifeformReport", {.newsFeed = NewsFeedType::Fleet}},
            {FleetRecycle, "FleetRecycle", {.newsFeed = NewsFeedType::Fleet}},
            {FleetDestroy, "FleetDestroy", {.newsFeed = NewsFeedType::Fleet}},
            {FleetHold, "FleetHold", {.newsFeed = NewsFeedType::Fleet}},
            {TacticalRetreatAttacker, "TacticalRetreatAttacker", {.newsFeed = NewsFeedType::Fleet}},
            {TacticalRetreatDefender, "TacticalRetreatDefender", {.newsFeed = NewsFeedType::Fleet}},
            {FleetRecover, "FleetRecover", {.newsFeed = NewsFeedType::Fleet}},
            {FleetRecycleDarkMatter, "FleetRecycleDarkMatter", {.newsFeed = NewsFeedType::Fleet}},
            {FleetEventItemPlanet, "FleetEventItemPlanet", {.newsFeed = NewsFeedType::Fleet}},
            {CombatCancelled, "CombatCancelled", {.newsFeed = NewsFeedType::Fleet}},
            {FleetTargetMissing, "FleetTargetMissing", {.newsFeed = NewsFeedType::Fleet}},
            {BuildListBuildingFailed, "BuildListBuildingFailed", {.newsFeed = NewsFeedType::Economy}},
            {BuildListLifeformBuildingFailed, "BuildListLifeformBuildingFailed", {.newsFeed = NewsFeedType::Economy}},
            {BuildListResearchFailed, "BuildListResearchFailed", {.newsFeed = NewsFeedType::Economy}},
            {BuildListLifeformResearchFailed, "BuildListLifeformResearchFailed", {.newsFeed = NewsFeedType::Economy}},
            {BuildListBuildingFinished, "BuildListBuildingFinished", {.newsFeed = NewsFeedType::Economy}},
            {BuildListLifeformBuildingFinished, "BuildListLifeformBuildingFinished",
                {.newsFeed = NewsFeedType::Economy}},
            {BuildListResearchFinished, "BuildListResearchFinished", {.newsFeed = NewsFeedType::Economy}},
            {BuildListLifeformResearchFinished, "BuildListLifeformResearchFinished",
                {.newsFeed = NewsFeedType::Economy}},
            {BuildListShipsFinished, "BuildListShipsFinished", {.newsFeed = NewsFeedType::Economy}},
            {BuildListDefenseFinished, "BuildListDefenseFinished", {.newsFeed = NewsFeedType::Economy}},
            {ColonisationReport, "ColonisationReport", {.newsFeed = NewsFeedType::Economy}},
            {AuctionOutbid, "AuctionOutbid", {.newsFeed = NewsFeedType::Economy}},
            {AuctionWon, "AuctionWon", {.newsFeed = NewsFeedType::Economy}},
            {PlanetMoveError, "PlanetMoveError", {.newsFeed = NewsFeedType::Economy}},
            {PlanetMoveSuccess, "PlanetMoveSuccess", {.newsFeed = NewsFeedType::Economy}},
            {RepairDockShipsDelivered, "RepairDockShipsDelivered", {.newsFeed = NewsFeedType::Economy}},
            {Welcome, "Welcome", {.newsFeed = NewsFeedType::GameWorld}},
            {Admin, "Admin", {.newsFeed = NewsFeedType::Game}},
            {AdminServerMessage, "AdminServerMessage", {.newsFeed = NewsFeedType::Game}},
            {EventNotify, "EventNotify", {.newsFeed = NewsFeedType::Game}},
            {BuffExpiring, "BuffExpiring", {.newsFeed = NewsFeedType::Game}},
            {PlayerFlaggedOutlaw, "PlayerFlaggedOutlaw", {.newsFeed = NewsFeedType::Game}},
            {AchievementUnlocked, "AchievementUnlocked", {.newsFeed = NewsFeedType::Game}},
            {AchievementItemReceived, "AchievementItemReceived", {.newsFeed = NewsFeedType::Game}},
            {AllianceBroadcast, "AllianceBroadcast", {.newsFeed = NewsFeedType::Communication}},
            {AllianceApplicationAccepted, "AllianceApplicationAccepted", {.newsFeed = NewsFeedType::Communication}},
            {AllianceApplicationRejected, "AllianceApplicationRejected", {.newsFeed = NewsFeedType::Communication}},
            {AllianceLeadershipTransfer, "AllianceLeadershipTransfer", {.newsFeed = NewsFeedType::Communication}},
            {AllianceMemberLeft, "AllianceMemberLeft", {.newsFeed = NewsFeedType::Communication}},
            {AllianceMemberJoined, "AllianceMemberJoined", {.newsFeed = NewsFeedType::Communication}},
            {AllianceNewApplication, "AllianceNewApplication", {.newsFeed = NewsFeedType::Communication}},
            {AllianceDissolved, "AllianceDissolved", {.newsFeed = NewsFeedType::Communication}},
            {AllianceMemberKicked, "AllianceMemberKicked", {.newsFeed = NewsFeedType::Communication}},
            {AllianceMembershipFinished, "AllianceMembershipFinished", {.newsFeed = NewsFeedType::Communication}},
            {UnionFleetInvite, "UnionFleetInvite", {.newsFeed = NewsFeedType::Communication}},
            {BuddyRequestAccepted, "BuddyRequestAccepted", {.newsFeed = NewsFeedType::Communication}},
            {BuddyRequestNew, "BuddyRequestNew", {.newsFeed = NewsFeedType::Communication}},
            {BuddyRequestRejected, "BuddyRequestRejected", {.newsFeed = NewsFeedType::Communication}},
            {BuddyDeleted, "BuddyDeleted", {.newsFeed = NewsFeedType::Communication}},
            {HonorTitleNew, "HonorTitleNew", {.newsFeed = NewsFeedType::GameWorld}},
            {HonorTitleLost, "HonorTitleLost", {.newsFeed = NewsFeedType::GameWorld}},
            {Unknown, "Unknown"},
        });
    // The table is a static local, so the reference outlives the call and callers can hold on to
    // it while the program runs.
    return table;
}

// Category numbers are separate from type numbers: 10 is Messages here but EspionageReport as a
// MessageType. Convert a number with the table of the enumeration it came from.
template <>
const EnumTable& TableOf<MessageCategoryType>() {
    using enum MessageCategoryType;
    // Where a feed is set it follows the number ranges: 3 to 6 have one each (Economy, Game,
    // GameWorld, Favourites), 10 to 14 share Communication and 20 to 24 share Fleet. Communication
    // (1), Fleet (2) and TrashedFleetSubgroupReports (25) set none. The qualified NewsFeedType
    // names are needed because the using line makes a bare Fleet or Communication mean the
    // category: MessageCategoryType::Fleet is 2, NewsFeedType::Fleet is 0.
    static const EnumTable table(Unknown,
        {
            {Communication, "Communication", {.sprite = "message_comm"}},
            {Fleet, "Fleet", {.sprite = "message_fleet"}},
            {EconomyNews, "EconomyNews", {.sprite = "message_economy", .newsFeed = NewsFeedType::Economy}},
            {GeneralNews, "GeneralNews", {.sprite = "messages_zorna", .newsFeed = NewsFeedType::Game}},
            {UniverseNews, "UniverseNews", {.sprite = "message_game_world", .newsFeed = NewsFeedType::GameWorld}},
            {Favourites, "Favourites", {.sprite = "star", .newsFeed = NewsFeedType::Favourites}},
            {Messages, "Messages", {.sprite = "message_comm", .newsFeed = NewsFeedType::Communication}},
            {SharedEspionageReports, "SharedEspionageReports",
                {.sprite = "message_espionage", .newsFeed = NewsFeedType::Communication}},
            {SharedBattleReports, "SharedBattleReports",
                {.sprite = "message_battle_report", .newsFeed = NewsFeedType::Communication}},
            {SharedExpeditionReports, "SharedExpeditionReports",
                {.sprite = "message_expedition", .newsFeed = NewsFeedType::Communication}},
            {ReceivedInformations, "ReceivedInformations",
                {.sprite = "message_info", .newsFeed = NewsFeedType::Communication}},
            {OwnEspionageReports, "OwnEspionageReports",
                {.sprite = "message_espionage", .newsFeed = NewsFeedType::Fleet}},
            {OwnCombatReports, "OwnCombatReports",
                {.sprite = "message_battle_report", .newsFeed = NewsFeedType::Fleet}},
            {OwnExpeditionReports, "OwnExpeditionReports",
                {.sprite = "message_fleet", .newsFeed = NewsFeedType::Fleet}},
            {OwnTransportAndUnionReports, "OwnTransportAndUnionReports",
                {.sprite = "message_expedition", .newsFeed = NewsFeedType::Fleet}},
            {OwnMiscFleetReports, "OwnMiscFleetReports",
                {.sprite = "message_infinity", .newsFeed = NewsFeedType::Fleet}},
            {TrashedFleetSubgroupReports, "TrashedFleetSubgroupReports", {.sprite = "storage"}},
            {Unknown, "Unknown", {.newsFeed = NewsFeedType::Unknown}},
        },
        SpriteCategory::Ui);
    // Sprites are not unique among these rows, so a category cannot be told from its sprite:
    // message_espionage, for one, serves both the shared and the own espionage reports.
    return table;
}

// Gives each action the lower-case text that stands for it on the wire. The enumerator Delete
// differs from the C++ keyword only in its capital letter, so the wire spelling could not serve as
// its name.
template <>
const EnumTable& TableOf<MessageActionTypes>() {
    using enum MessageActionTypes;
    // Unknown has no wire text of its own. A new action needs its enumerator, its name and its
    // text in one row, since the text is written out here and not derived from the name.
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown"},
            {Favourite, "Favourite", {.wire = "favourite"}},
            {Share, "Share", {.wire = "share"}},
            {Comment, "Comment", {.wire = "comment"}},
            {Trash, "Trash", {.wire = "trash"}},
            {Restore, "Restore", {.wire = "restore"}},
            {Delete, "Delete", {.wire = "delete"}},
        });
    return table;
}

// Tells alliance conversations from direct ones by their wire text.
template <>
const EnumTable& TableOf<ConversationType>() {
    using enum ConversationType;
    // Unknown comes first in the enumeration and is therefore 0, so a zero-initialised
    // ConversationType is Unknown and not a real conversation.
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown"},
            {Alliance, "Alliance", {.wire = "alliance"}},
            {Direct, "Direct", {.wire = "direct"}},
        });
    return table;
}

}  // namespace zorna
