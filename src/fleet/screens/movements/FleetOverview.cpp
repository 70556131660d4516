#include "fleet/screens/movements/FleetOverview.h"

#include <algorithm>

#include "account/models/SettingsModel.h"
#include "core/streams/Combine.h"
#include "fleet/controllers/FleetController.h"
#include "fleet/models/FleetModel.h"
#include "fleet/screens/movements/FleetsAndExpeditionsHeader.h"
#include "planet/models/TechnologyModel.h"
#include "ui/cells/lists/LoadedList.h"
#include "ui/kit/components/Injects.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/scrolling/ScrollRectExtensions.h"

namespace zorna {
namespace {

const Injects<FleetOverview> kInjects;

/// Each leg by itself, the next one first.
FleetGroups LegsInOrder(const FleetGroups& fleets) {
    FleetGroups legs;
    for (const FleetGroup& fleet : fleets) {
        for (const FleetOperation& leg : fleet.Legs) {
            legs.push_back({{leg}});
        }
    }
    std::ranges::stable_sort(legs, {}, [](const FleetGroup& leg) { return leg.Current().OperationCompletionTime; });
    return legs;
}

}  // namespace

void FleetOverview::InjectDependencies(FleetController& controller, const FleetModel& fleets, SettingsModel& settings,
    const TechnologyModel& technologies) {
    m_controller = &controller;
    m_fleets = &fleets;
    m_settings = &settings;
    m_technologies = &technologies;
}

void FleetOverview::OnCreated() {
    CurrentPlanetPanel::OnCreated();
    m_header->EnableGridToggle(m_settings->FleetGridView);
    m_list->LoadWith([this] { return m_controller->UpdateFleetOperations(); });
}

void FleetOverview::OnEnabled() {
    CurrentPlanetPanel::OnEnabled();
    SubscribeEach(WhenAll<FleetGroups, bool>(m_fleets->Grouped(), m_settings->FleetGridView), [this](
                                                                                                  const auto&, bool) {
        ShowFleets();
    }).WhileEnabled(this);
    m_technologies->Technologies()
        .Subscribe([this](const auto&) {
            m_sendFleetButton->SetInteractable(!m_technologies->ShipsMovableOnPlanet().empty());
        })
        .WhileEnabled(this);
    m_sendFleetButton->OnClickAsObservable()
        .Subscribe([this](Unit) { Panels().GoTo(PanelEnum::Game_HomePlanet_SendFleet_ShipSelection); })
        .WhileEnabled(this);
}

const FleetGroup* FleetOverview::FleetAt(int position) const {
    return position >= 0 && std::cmp_less(position, m_shown.size())
               ? &m_shown[static_cast<std::size_t>(position)]
               : nullptr;
}

bool FleetOverview::IsUnfolded() const {
    return std::ranges::any_of(m_shown, [this](const FleetGroup& fleet) { return IdOf(fleet) == OpenRow; });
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
    const auto idsOf = [this](const FleetGroups& groups) {
        std::vector<std::int64_t> ids;
        for (const FleetGroup& group : groups) {
            ids.push_back(IdOf(group));
        }
        return ids;
    };
    const auto before = idsOf(m_shown);
    m_shown = std::move(fleets);
    m_rows.Change(before, idsOf(m_shown));
    emit FleetsChanged();
}

}  // namespace zorna

#include "moc_FleetOverview.cpp"
