#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

/// What a message is about, by the server's number.
///
/// A new type gets its news feed in `Messages.cpp` and a line in the table of `messages/reports/MessageKind.cpp`, which
/// says how it is shown; one that tells what has happened on a planet also in that of `EconomyPages.cpp` beside it. The
/// practice server writes one of each in `practice/game/mail/Kinds`, where `CategoryOf` knows
/// in which folder it belongs.
enum class MessageType {
    EspionageReport = 10,
    /// Old messages still have this type.
    EspionageWarning = 10000,
    EventSpaceObjectEspionageReport = 11,
    CombatReport = 25,
    FleetCrushedReport = 48,
    ExpeditionReport = 41,
    MissileAttackReport = 35,
    FleetReturn = 34,
    FleetTransport = 33,
    DiscoverLifeformReport = 61,
    FleetRecycle = 32,
    FleetDestroy = 39,
    FleetHold = 44,
    TacticalRetreatAttacker = 37,
    TacticalRetreatDefender = 36,
    FleetRecover = 54,
    FleetRecycleDarkMatter = 31,
    FleetEventItemPlanet = 29,
    CombatCancelled = 62,
    FleetTargetMissing = 64,
    BuildListBuildingFailed = 19,
    BuildListLifeformBuildingFailed = 59,
    BuildListResearchFailed = 20,
    BuildListLifeformResearchFailed = 60,
    BuildListBuildingFinished = 42,
    BuildListLifeformBuildingFinished = 57,
    BuildListResearchFinished = 43,
    BuildListLifeformResearchFinished = 58,
    BuildListShipsFinished = 46,
    BuildListDefenseFinished = 47,
    ColonisationReport = 30,
    AuctionOutbid = 26,
    AuctionWon = 27,
    PlanetMoveError = 13,
    PlanetMoveSuccess = 12,
    RepairDockShipsDelivered = 51,
    Welcome = 28,
    Admin = 40,
    AdminServerMessage = 67,
    EventNotify = 49,
    BuffExpiring = 45,
    PlayerFlaggedOutlaw = 14,
    AchievementUnlocked = 65,
    AchievementItemReceived = 66,
    AllianceBroadcast = 1,
    AllianceApplicationAccepted = 5,
    AllianceApplicationRejected = 17,
    AllianceLeadershipTransfer = 2,
    AllianceMemberLeft = 8,
    AllianceMemberJoined = 4,
    AllianceNewApplication = 9,
    AllianceDissolved = 3,
    AllianceMemberKicked = 6,
    AllianceMembershipFinished = 7,
    UnionFleetInvite = 18,
    BuddyRequestAccepted = 22,
    BuddyRequestNew = 21,
    BuddyRequestRejected = 23,
    BuddyDeleted = 24,
    HonorTitleNew = 16,
    HonorTitleLost = 15,
    Unknown = 0,
};
template <>
const EnumTable& TableOf<MessageType>();

enum class MessageCategoryType {
    Communication = 1,
    Fleet = 2,
    EconomyNews = 3,
    GeneralNews = 4,
    UniverseNews = 5,
    Favourites = 6,
    Messages = 10,
    SharedEspionageReports = 11,
    SharedBattleReports = 12,
    SharedExpeditionReports = 13,
    ReceivedInformations = 14,
    OwnEspionageReports = 20,
    OwnCombatReports = 21,
    OwnExpeditionReports = 22,
    OwnTransportAndUnionReports = 23,
    OwnMiscFleetReports = 24,
    TrashedFleetSubgroupReports = 25,
    Unknown = 26,
};
template <>
const EnumTable& TableOf<MessageCategoryType>();

enum class MessageActionTypes : std::uint8_t { Unknown, Favourite, Share, Comment, Trash, Restore, Delete };
template <>
const EnumTable& TableOf<MessageActionTypes>();

enum class ConversationType : std::uint8_t { Unknown, Alliance, Direct };
template <>
const EnumTable& TableOf<ConversationType>();

}  // namespace zorna
