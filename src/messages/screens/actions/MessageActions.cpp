#include "messages/screens/actions/MessageActions.h"

#include <QClipboard>
#include <QGuiApplication>
#include <algorithm>

#include "core/enums/IGameFacts.h"
#include "core/enums/Messages.h"
#include "core/enums/Units.h"
#include "core/values/NumberExtensions.h"
#include "fleet/controllers/FleetController.h"
#include "fleet/controllers/FleetResponses.h"
#include "messages/controllers/MessageController.h"
#include "messages/controllers/MessageResponses.h"
#include "messages/records/Combat.h"
#include "messages/records/SpaceObjects.h"
#include "social/controllers/ConversationController.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

MessageActions::MessageActions(MessageController& messages, FleetController& fleets,
    ConversationController& conversations, IPanelControl& panels, ToolTipController& toasts)
    : ToldOperations(toasts)
    , m_messages(messages)
    , m_fleets(fleets)
    , m_conversations(conversations)
    , m_panels(panels) {}

Observable<Unit> MessageActions::Move(
    const Message& message, MessageActionTypes action, std::function<void()> onMoved) {
    return Tell(m_messages.TrashMessage(message, action), [onMoved = std::move(onMoved)](const auto&) { onMoved(); });
}

Observable<Unit> MessageActions::MoveAll(const std::vector<Message>& messages, MessageActionTypes action) {
    return Tell(m_messages.TrashMessages(messages, action));
}

Observable<Unit> MessageActions::EmptyTrash(MessageCategoryType category) {
    return Tell(m_messages.EmptyTrash(category));
}

Observable<Unit> MessageActions::Attack(const ResultSpaceObject& target, PanelEnum backTarget) {
    if (target.Coordinates) {
        m_fleets.Plan(MissionTypes::Attacking, *target.Coordinates, target.Type, m_panels, backTarget);
    }
    return {};
}

Observable<Unit> MessageActions::Spy(const ResultSpaceObject& target) {
    if (!target.Coordinates) {
        return {};
    }
    return Tell(m_fleets.SendDefaultEspionageMission(*target.Coordinates, target.Type),
        {"GalaxyOverview.Info.EspionageMissionSent"});
}

Observable<Unit> MessageActions::Harvest(const ResultSpaceObject& debris, const CombatTechnologies& needed) {
    if (!debris.Coordinates) {
        return {};
    }
    constexpr const char* kNothingLeft = "Report.Harvest.NothingLeft";
    const auto amountOf = [&needed](ShipTypes type) {
        return NumberExtensions::SumOf(needed, [type](const CombatTechnology& each) {
            return each.Technology && each.Technology->ShipType() == type ? each.Amount : 0;
        });
    };
    ShipTypes type = ShipTypes::Recycler;
    if (amountOf(type) == 0) {
        const auto other = std::ranges::find_if(
            needed, [](const CombatTechnology& each) { return each.Technology && each.Amount > 0; });
        if (other == needed.end()) {
            return Refuse({kNothingLeft});
        }
        type = other->Technology->ShipType();
    }
    // Others may have collected the debris since the report was written.
    const auto sending =
        m_fleets.RecycleDebris(*debris.Coordinates, amountOf(type), type).Map([](const RecycleDebrisResponse& sent) {
            const auto* error = sent.Get<General::Error>();
            const bool isGone = error != nullptr && std::ranges::count(error->ErrorTypes(), "RESOURCE_NOT_FOUND") > 0;
            return isGone ? RecycleDebrisResponse(General::Error(kNothingLeft)) : sent;
        });
    return Tell(sending, [this, type](const RecycleDebrisResponse& sent) {
        m_toasts.ShowInfo(type == ShipTypes::Recycler
                              ? Localizable("GalaxyOverview.Info.SendDefaultMiningMission", {sent.Success()})
                              : Localizable("GalaxyOverview.Info.SendShipsOnMission",
                                    {sent.Success(), GetStaticTechnologyName(type)}));
    });
}

Observable<Unit> MessageActions::Write(std::int64_t playerId, const std::string& name) {
    return m_conversations.ShowConversation(playerId, name);
}

void MessageActions::CopyKey(const std::string& reportKey) {
    QGuiApplication::clipboard()->setText(QString::fromStdString(reportKey));
    m_toasts.ShowInfoForKey("CombatReport.Detail.ApiKey");
}

}  // namespace zorna
