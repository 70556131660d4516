#include "fleet/screens/movements/FleetOverview.h"

#include <QtQuick/private/qquickitemview_p.h>
#include <QAccessible>
#include <algorithm>

#include "account/models/SettingsModel.h"
#include "core/enums/Missions.h"
#include "core/enums/panels/FleetPanels.h"
#include "core/signals/SignalBus.h"
#include "core/streams/Combine.h"
#include "core/time/FrameLoop.h"
#include "core/time/ServerDateTime.h"
#include "fleet/controllers/FleetController.h"
#include "fleet/models/FleetModel.h"
#include "fleet/screens/movements/FleetActions.h"
#include "fleet/screens/movements/FleetsAndExpeditionsHeader.h"
#include "planet/models/TechnologyModel.h"
#include "ui/cells/lists/LoadedList.h"
#include "ui/kit/buttons/ButtonType.h"
#include "ui/kit/spoken/Foothold.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/toasts/ToolTipController.h"
#include "ui/scrolling/ScrollRectExtensions.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

/// For so long after its start, a fleet counts as just sent.
constexpr Milliseconds kNew = 10s;

/// Each leg as a row of its own, the next to arrive first.
FleetGroups LegsInOrder(const FleetGroups& fleets) {
    FleetGroups legs;
    for (const FleetGroup& fleet : fleets) {
        for (const FleetOperation& leg : fleet.Legs) {
            legs.push_back({{leg}, fleet.TurnedAt});
        }
    }
    std::ranges::stable_sort(legs, {}, [](const FleetGroup& leg) { return leg.Current().OperationCompletionTime; });
    return legs;
}

}  // namespace

void FleetOverview::OnCreated() {
    m_header->EnableGridToggle(m_settings->FleetGridView);
    m_list->LoadWith([this] { return m_controller->UpdateFleetOperations(); });
    m_signals
        ->Subscribe<SimpleButtonPressed>([this](const SimpleButtonPressed& press) {
            if (press.ButtonTypePressed == ButtonType::GH_UNDER_ATTACK) {
                m_isAttackSought = true;
                if (IsEnabledInHierarchy()) {
                    ShowNews();
                }
            }
        })
        .AddTo(m_lifetime);
}

void FleetOverview::OnEnabled() {
    SubscribeEach(WhenAll<FleetGroups, bool>(m_fleets->Grouped(), m_settings->FleetGridView), [this](
                                                                                                  const auto&, bool) {
        ShowFleets();
    }).WhileEnabled(this);
    ShowNews();
    m_technologies->Technologies()
        .Subscribe([this](const auto&) {
            m_sendFleetButton->SetInteractable(!m_technologies->ShipsMovableOnPlanet().empty());
        })
        .WhileEnabled(this);
    m_sendFleetButton->OnClickAsObservable()
        .Subscribe([this](Unit) { Panels().GoTo(Game_HomePlanet_SendFleet_ShipSelection); })
        .WhileEnabled(this);
}

bool FleetOverview::IsUnfolded() const {
    return std::ranges::any_of(m_rows.Records(), [this](const FleetGroup& fleet) { return IdOf(fleet) == OpenRow; });
}

int FleetOverview::MissionAtHand() const {
    const auto open =
        std::ranges::find(m_rows.Records(), OpenRow, [this](const FleetGroup& fleet) { return IdOf(fleet); });
    return open != m_rows.Records().end() && open->Current().Offers(FleetOperation::ActionType::Recall)
               ? static_cast<int>(open->Current().Type())
               : 0;
}

std::optional<Milliseconds> FleetOverview::WayHomeOf(const FleetGroup& fleet) const {
    const FleetGroups& all = m_fleets->Grouped().Value();
    const auto whole = std::ranges::find(all, fleet.FleetId(), &FleetGroup::FleetId);
    return whole != all.end() ? whole->WayHome() : std::nullopt;
}

void FleetOverview::KeepInSight(const QQuickItem& row) { ScrollRectExtensions::KeepItemInViewport(*m_list, row); }

void FleetOverview::ShowFleets() {
    const bool isInCards = m_settings->FleetGridView.Value();
    if (isInCards != m_isInCards) {
        FillRows({});
        m_isInCards = isInCards;
        emit ViewChanged();
    }
    const FleetGroups& fleets = m_fleets->Grouped().Value();
    FillRows(isInCards ? fleets : LegsInOrder(fleets));
}

void FleetOverview::FillRows(FleetGroups fleets) {
    const FleetGroups before = m_rows.Records();
    m_rows.Show(std::move(fleets));
    FollowRecalled(before);
    emit FleetsChanged();
}

/// A fleet that turns back flies another leg and arrives at another time, which moves its row.
void FleetOverview::FollowRecalled(const FleetGroups& before) {
    const auto open = std::ranges::find(before, OpenRow, [this](const FleetGroup& fleet) { return IdOf(fleet); });
    if (open == before.end() || !m_actions->IsBusy(open->FleetId())) {
        return;
    }
    const auto now = std::ranges::find(m_rows.Records(), open->FleetId(), &FleetGroup::FleetId);
    if (now != m_rows.Records().end()) {
        OpenRow = IdOf(*now);
        if (now - m_rows.Records().begin() != open - before.begin()) {
            LeadReaderTo(static_cast<int>(now - m_rows.Records().begin()));
            BringIntoSight(now);
        }
    }
}

/// Screen readers stay with the fleet, whose row is another one from now on.
void FleetOverview::LeadReaderTo(int fleet) const {
    auto* list = QAccessible::isActive() ? qobject_cast<QQuickItemView*>(m_list->Content()) : nullptr;
    if (list != nullptr) {
        list->forceLayout();
        if (QQuickItem* row = list->itemAtIndex(fleet)) {
            Foothold::GoOnIn(*row);
        }
    }
}

/// Scrolls to the attack that the alarm tells of, or to the fleet that has just been sent.
void FleetOverview::ShowNews() {
    const auto attack = std::ranges::find_if(m_rows.Records(),
        [](const FleetGroup& fleet) { return fleet.Current().MissionType == FleetOperationType::Hostile; });
    if (std::exchange(m_isAttackSought, false)) {
        if (attack != m_rows.Records().end()) {
            BringIntoSight(attack, true);
            return;
        }
        if (!m_fleets->FleetOperationsResponse->IsSuccess()) {
            // The alarm comes from the player's own record; the fleets themselves could not be read.
            m_toasts->ShowErrorForKey("Fleets.Unreadable");
        }
    }
    const auto sent = std::ranges::find_if(m_rows.Records(), [](const FleetGroup& fleet) {
        const FleetOperation& leg = fleet.Current();
        return leg.OwnFleet && fleet.CurrentTarget() == FleetGroup::Targets::TargetPlanet &&
               ServerDateTime::UtcNow() - leg.OperationStartTime < kNew;
    });
    if (sent != m_rows.Records().end()) {
        BringIntoSight(sent);
    } else if (!IsUnfolded() && m_list->isAncestorOf(m_sendFleetButton)) {
        // On the smallest phones, the button to send another fleet stands above the first one.
        m_list->SetNormalizedPosition(1, 1);
    }
}

void FleetOverview::BringIntoSight(FleetGroups::const_iterator fleet, bool isAttack) {
    const int row = static_cast<int>(fleet - m_rows.Records().begin());
    m_placing = EndOfFrame().Subscribe([this, row, isAttack](auto) {
        if (row == 0) {
            // The button to send another fleet may stand above the first one.
            m_list->SetNormalizedPosition(1, 1);
        } else {
            ScrollRectExtensions::FocusOnRow(*m_list, row);
        }
        // Screen readers would stay in the header, on the alarm that has led here.
        const BaseHeader* header = isAttack ? Panels().Header() : nullptr;
        if (header != nullptr && Foothold::IsInside(*header)) {
            Foothold::Change({});
            LeadReaderTo(row);
        }
    });
}

}  // namespace zorna

#include "moc_FleetOverview.cpp"
