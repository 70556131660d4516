#include "messages/reports/MessageKind.h"

#include <algorithm>

#include "core/enums/Messages.h"
#include "core/enums/Resources.h"
#include "core/formatting/Coordinates.h"
#include "core/formatting/Markup.h"
#include "messages/records/Message.h"
#include "messages/reports/FleetTopics.h"
#include "messages/reports/ReportPages.h"
#include "messages/reports/ReportTexts.h"
#include "player/models/PlayerModel.h"

namespace zorna {
namespace {

using namespace ReportTexts;
using enum MessageType;
using enum MessageKind::Looks;
using M = const Message&;
using Text = Localizable;

/// The first text of a message whose type this version does not know.
Text AnyWords(M message) {
    const MessageBody& body = *message.Body;
    for (const std::string* text :
        {&body.LocalizedSubject, &body.Subject, &body.Title, &body.LocalizedText, &body.Text}) {
        if (!text->empty()) {
            return KeyOrText(*text);
        }
    }
    return {"Messages.Unknown"};
}

constexpr MessageKind::Heading kReturn{"Messages.FleetReturn", "recall_fleet"};
constexpr MessageKind::Heading kTransport{"Mission.Transport", "Transport-icon"};
constexpr MessageKind::Heading kHarvest{"Mission.Harvesting", "recycle"};
constexpr MessageKind::Heading kWrecks{"HomeWorld.WreckField", "fleet_to_debris"};
constexpr MessageKind::Heading kMoonDestruction{"Mission.Destroy", "Moon destruction"};
constexpr MessageKind::Heading kHold{"Mission.AcsDefend", "acs-defence"};
constexpr MessageKind::Heading kAttack{"Mission.Attacking", "attack"};
constexpr MessageKind::Heading kMissiles{"Mission.MissileAttack", "missile_attack"};
constexpr MessageKind::Heading kUnion{"Fleets.Union", "acs_active"};

/// What becomes of each type of message, in one place. Those about planets find their words in `EconomyPages.cpp`. What
/// fills a sentence stands in the order of its words' placeholders.
const MessageKind kKinds[] = {
    {Unknown, OnlyRow, AnyWords},
    {EspionageReport, Espionage,
        [](M m) -> Text {
            return At(m.Body->SpaceObject, "EspionageReport.Title", {OwnedPlaceOf(m.Body->SpaceObject)});
        }},
    {EspionageWarning, Plain,
        [](M m) -> Text { return {"EspionageWarning.Title", {OwnedPlaceOf(m.Body->SpaceObject)}}; },
        ReportPages::EspionageWarning},
    {EventSpaceObjectEspionageReport, OnlyRow,
        [](M m) -> Text {
            return At(m.Body->SpaceObject, "EventSpaceObjectEspionageReport.Overview.Title",
                {NameOf(m.Body->SpaceObject), CoordinatesOf(m.Body->SpaceObject)});
        }},
    {CombatReport, Combat,
        [](M m) -> Text {
            return At(m.Body->SpaceObject, "CombatReport.Overview.Title",
                {OwnedNameOf(m.Body->SpaceObject), CoordinatesOf(m.Body->SpaceObject)});
        }},
    {CombatCancelled, OnlyRow, [](M m) -> Text { return KeyOrText(m.Body->Reason); }},
    {FleetCrushedReport, OnlyRow,
        [](M m) -> Text {
            return At(m.Body->SpaceObject, "FleetCrushedReport.Overview.Title", {CoordinatesOf(m.Body->SpaceObject)});
        }},
    {MissileAttackReport, Plain, ReportTopics::MissileAttack, ReportPages::MissileAttackReport, kMissiles},
    {ExpeditionReport, Plain,
        [](M m) -> Text {
            return At(m.Body->SpaceObject, "ExpeditionReport.Overview.Title",
                {NameOf(m.Body->SpaceObject), CoordinatesOf(m.Body->SpaceObject)});
        },
        ReportPages::ExpeditionReport},
    {DiscoverLifeformReport, Plain,
        [](M m) -> Text {
            return At(
                m.Body->SpaceObject, "DiscoverLifeformsReport.Overview.Title", {CoordinatesOf(m.Body->SpaceObject)});
        },
        ReportPages::DiscoverLifeformReport},

    {FleetReturn, OnlyRow, FleetTopics::Return, nullptr, kReturn},
    {FleetTransport, OnlyRow, FleetTopics::Transport, nullptr, kTransport},
    {FleetRecycle, OnlyRow, FleetTopics::Recycle, nullptr, kHarvest},
    {FleetRecycleDarkMatter, OnlyRow, FleetTopics::RecycleDarkMatter, nullptr, kHarvest},
    {FleetRecover, OnlyRow, FleetTopics::Recover, nullptr, kWrecks},
    {FleetDestroy, OnlyRow, FleetTopics::Destroy, nullptr, kMoonDestruction},
    {FleetEventItemPlanet, OnlyRow, FleetTopics::EventPlanet, nullptr, kReturn},
    {FleetHold, OnlyRow,
        [](M m) -> Text {
            return At(m.Body->SpaceObject, "Fleet.Message.FleetHold.Content",
                {NameOf(m.Body->SpaceObject), CoordinatesOf(m.Body->SpaceObject)});
        },
        nullptr, kHold},
    {FleetTargetMissing, OnlyRow,
        [](M m) -> Text {
            return {"Fleet.Message.FleetTargetMissing.Content", {FormatWithBrackets(m.Body->Coordinates)}};
        },
        nullptr, kReturn},
    {TacticalRetreatAttacker, OnlyRow,
        [](M m) -> Text {
            return {"Fleet.Message.AttackerRetreat.Content",
                {CoordinatesOf(m.Body->SpaceObject), NameOf(m.Body->SpaceObject)}};
        },
        nullptr, kAttack},
    {TacticalRetreatDefender, OnlyRow,
        [](M m) -> Text {
            return {"Fleet.Message.DefenderRetreat.Content",
                {CoordinatesOf(m.Body->SpaceObject), NameOf(m.Body->SpaceObject),
                    AmountOf(m.Body->RetreatCosts, ResourceType::Deuterium), OwnerOf(m.Body->SourceSpaceObject),
                    NameOf(m.Body->SourceSpaceObject), CoordinatesOf(m.Body->SourceSpaceObject)}};
        },
        nullptr, kAttack},

    {PlanetMoveSuccess, Plain, ReportTopics::Economy, ReportPages::EconomyReport},
    {PlanetMoveError, Plain, ReportTopics::Economy, ReportPages::EconomyReport},
    {BuildListBuildingFailed, Plain, ReportTopics::Economy, ReportPages::EconomyReport},
    {BuildListLifeformBuildingFailed, Plain, ReportTopics::Economy, ReportPages::EconomyReport},
    {BuildListResearchFailed, Plain, ReportTopics::Economy, ReportPages::EconomyReport},
    {BuildListLifeformResearchFailed, Plain, ReportTopics::Economy, ReportPages::EconomyReport},
    {BuildListBuildingFinished, Plain, ReportTopics::Economy, ReportPages::EconomyReport},
    {BuildListLifeformBuildingFinished, Plain, ReportTopics::Economy, ReportPages::EconomyReport},
    {BuildListResearchFinished, Plain, ReportTopics::Economy, ReportPages::EconomyReport},
    {BuildListLifeformResearchFinished, Plain, ReportTopics::Economy, ReportPages::EconomyReport},
    {BuildListShipsFinished, Plain, ReportTopics::Economy, ReportPages::EconomyReport},
    {BuildListDefenseFinished, Plain, ReportTopics::Economy, ReportPages::EconomyReport},
    {AuctionOutbid, Plain, ReportTopics::Economy, ReportPages::EconomyReport},
    {AuctionWon, Plain, ReportTopics::Economy, ReportPages::EconomyReport},
    {ColonisationReport, Plain, ReportTopics::Economy, ReportPages::EconomyReport},
    {RepairDockShipsDelivered, Plain, ReportTopics::Economy, ReportPages::EconomyReport},

    {Admin, Plain, [](M m) { return KeyOrText(m.Body->Subject); }, ReportPages::AdminReport},
    {AdminServerMessage, Plain, [](M m) { return KeyOrText(m.Body->Subject); }, ReportPages::AdminReport},
    {EventNotify, Plain, [](M m) -> Text { return Text::AsItStands(m.Body->LocalizedSubject); },
        ReportPages::EventNotifyReport},
    {BuffExpiring, Plain,
        [](M m) -> Text {
            return {m.Body->Buff && m.Body->Buff->Type == "officer" ? "LOCA_NOTIFICATION_OFFICER_EXPIRING_TITLE"
                                                                    : "LOCA_NOTIFICATION_BUFF_EXPIRING_TITLE"};
        },
        ReportPages::BuffExpiringReport},
    {PlayerFlaggedOutlaw, OnlyRow,
        [](M m) -> Text {
            return {"Game.Message.PlayerFlaggedOutlaw.Content", {m.Body->Duration / 86400, m.Body->ScoreRatio}};
        }},
    {AchievementUnlocked, Plain, [](M) -> Text { return {"Achievements.Unlock.Title"}; },
        ReportPages::ItemUnlockedReport},
    {AchievementItemReceived, Plain, [](M) -> Text { return {"Items.Unlock.Title"}; }, ReportPages::ItemUnlockedReport},
    {Welcome, Plain,
        [](M) -> Text { return {"WelcomeReport.Overview.Title", {PlayerModel::Current().Name()->ToString()}}; },
        ReportPages::WelcomeReport},
    {HonorTitleNew, Plain, ReportTopics::HonorTitle, ReportPages::HighscoreReport},
    {HonorTitleLost, Plain, ReportTopics::HonorTitle, ReportPages::HighscoreReport},

    {AllianceBroadcast, OnlyRow,
        [](M m) -> Text { return {"Alliance.Message.Broadcast.Content", {SenderName(m), FromPlayer(m.Body->Text)}}; }},
    {AllianceLeadershipTransfer, OnlyRow,
        [](M m) -> Text {
            return {"Alliance.Message.LeadershipTransfer.Content",
                {NameOf(m.Body->OldLeader), SenderTag(m), NameOf(m.Body->NewLeader)}};
        }},
    {AllianceDissolved, OnlyRow,
        [](M m) -> Text {
            return {"Alliance.Message.Dissolve.Content",
                {SenderTag(m), NameOf(m.Body->Player), FromPlayer(m.Body->Reason)}};
        }},
    {AllianceMemberJoined, OnlyRow,
        [](M m) -> Text {
            return {
                "Alliance.Message.AllyJoin.Content", {NameOf(m.Body->Player), NameOf(m.Body->Player), SenderName(m)}};
        }},
    {AllianceMemberLeft, OnlyRow,
        [](M m) -> Text {
            return {
                "Alliance.Message.AllyLeft.Content", {NameOf(m.Body->Player), NameOf(m.Body->Player), SenderName(m)}};
        }},
    {AllianceMemberKicked, OnlyRow,
        [](M m) -> Text {
            return {"Alliance.Message.WasAllyKicked.Content", {NameOf(m.Body->Player), SenderName(m)}};
        }},
    {AllianceMembershipFinished, OnlyRow,
        [](M m) -> Text { return {"Alliance.Message.AllyKicked.Content", {SenderName(m), NameOf(m.Body->Player)}}; }},
    {AllianceNewApplication, OnlyRow,
        [](M m) -> Text {
            return {m.Body->Reason.empty() ? "Alliance.Message.Application.WithoutText"
                                           : "Alliance.Message.Application.Content",
                {NameOf(m.Body->Player), FromPlayer(m.Body->Reason)}};
        }},
    {AllianceApplicationAccepted, OnlyRow,
        [](M m) -> Text {
            return {"Alliance.Messsage.ApplicationAccepted.Content", {SenderName(m), FromPlayer(m.Body->Reason)}};
        }},
    {AllianceApplicationRejected, OnlyRow,
        [](M m) -> Text {
            return {"Alliance.Messsage.ApplicationDeclined.Content", {SenderTag(m), FromPlayer(m.Body->Reason)}};
        }},
    {UnionFleetInvite, OnlyRow, FleetTopics::UnionInvite, nullptr, kUnion},
    {BuddyRequestNew, Plain, [](M) -> Text { return {"LOCA_NETWORK_BUDDY_REQUEST"}; }, ReportPages::BuddyReport},
    {BuddyRequestAccepted, OnlyRow,
        [](M m) -> Text { return {"Buddy.Message.RequestAccepted.Content", {NameOf(m.Body->Player)}}; }},
    {BuddyRequestRejected, OnlyRow,
        [](M m) -> Text { return {"Buddy.Message.RequestDeclined.Content", {NameOf(m.Body->Player)}}; }},
    {BuddyDeleted, OnlyRow, [](M m) -> Text { return {"Buddy.Message.Deleted.Content", {NameOf(m.Body->Player)}}; }},
};

}  // namespace

bool MessageKind::CanBeKept() const {
    return Look == Looks::Espionage || Look == Looks::Combat || Type == ExpeditionReport;
}

bool MessageKind::IsReadInList() const {
    return (Look == OnlyRow && Type != Unknown) || Type == ExpeditionReport || Type == DiscoverLifeformReport;
}

const MessageKind& MessageKind::Of(const Message& message) {
    const bool isWarning = message.Type() == EspionageReport && message.Body->AttackerSpaceObject;
    const MessageType type = isWarning ? EspionageWarning : message.Type();
    const auto found = std::ranges::find(kKinds, type, &MessageKind::Type);
    return found == std::end(kKinds) ? kKinds[0] : *found;
}

}  // namespace zorna
