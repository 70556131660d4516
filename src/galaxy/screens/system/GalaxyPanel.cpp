#include "galaxy/screens/system/GalaxyPanel.h"

#include <algorithm>

#include "account/models/SettingsModel.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/panels/FleetPanels.h"
#include "core/enums/panels/ShopPanels.h"
#include "core/formatting/Dates.h"
#include "core/localization/WordTables.h"
#include "core/streams/Combine.h"
#include "fleet/models/FleetModel.h"
#include "galaxy/controllers/SystemBrowser.h"
#include "galaxy/models/GalaxyModel.h"
#include "galaxy/models/GalaxyViewModel.h"
#include "galaxy/screens/slot/SlotOptions.h"
#include "galaxy/screens/system/SlotFaces.h"
#include "introduction/models/HighlighterModel.h"
#include "planet/models/PlanetModel.h"
#include "player/controllers/PlayerController.h"
#include "player/models/PlayerModel.h"
#include "ui/cells/lists/LoadedList.h"
#include "ui/inputs/amounts/NumberSelector.h"
#include "ui/kit/overlays/ViewBlocker.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/drawer/Drawer.h"
#include "ui/navigation/modals/GenericBackModal.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/scrolling/ScrollRectExtensions.h"

namespace zorna {
namespace {

/// Screens to which the page of deep space leads. A player who comes back from them finds that page open again.
constexpr PanelEnum kAside[] = {PanelEnum::Game_GalaxyOverview_Overview, Game_HomePlanet_SendFleet_FleetPresets,
    Game_HomePlanet_SendFleet_FleetPresetsEdit, Game_HomePlanet_Overview_Officers,
    Game_HomePlanet_Overview_DarkMatterStore, Game_HomePlanet_Overview_DarkMatterShop};

}  // namespace

void GalaxyPanel::UpdateHeader(BaseHeader& header) {
    BaseSubPanel::UpdateHeader(header);
    const auto& since = m_browser->OldSince().Value();
    if (!since) {
        header.DetailTextField()->SetText("");
        return;
    }
    const bool isToday = IsSameDay(*since, Clock::Current().UtcNow());
    header.DetailTextField()->SetText(
        WordTables::Text("Generic.AsOf", {isToday ? ToShortTimeStringWithCulture(*since) : ToDateInText(*since)}));
}

void GalaxyPanel::OnCreated() {
    m_list->LoadWith([this] { return m_browser->Refresh(); });
    m_list->OnRefresh().Subscribe([this](Unit) { m_sheet->Close(); }).AddTo(m_lifetime);
    connect(m_sheet, &Drawer::StateChanged, this, [this] {
        m_isAside = m_isAside && !m_sheet->IsEnabledInHierarchy();
        emit Changed();
    });
    connect(m_options, &SlotOptions::ledAside, this, [this] { m_isAside = true; });
    m_planet->IsSwitchingPlanets.WhenTrue().Subscribe([this](bool) { m_isAside = false; }).AddTo(m_lifetime);
    Panels()
        .CurrentSubPanelType()
        .Subscribe([this](const PanelItem& shown) {
            m_isAside =
                m_isAside && std::ranges::any_of(kAside, [&](PanelEnum screen) { return shown.Contains(screen); });
        })
        .AddTo(m_lifetime);
}

void GalaxyPanel::OnEnabled() {
    m_uncovered.reset();
    if (const auto& rules = m_rules->Settings.Value()) {
        m_galaxySelector->SetBounds(1, rules->Galaxy.MaxGalaxy);
        m_systemSelector->SetBounds(1, rules->Galaxy.MaxSystem);
    }
    m_browser->Open().WhileEnabled(this);
    m_browser->Place().Subscribe([this](const Coordinate& place) { ShowPlace(place); }).WhileEnabled(this);
    if (std::exchange(m_isAside, false) && !m_view->Found) {
        m_sheet->Open();
    }
    WhenAny(m_browser->Shown(), m_browser->Place(), m_model->VisibilityOption, m_settings->FullyHideFilteredSlots,
        m_fleets->FleetOperations(), m_player->Player(), m_planet->CurrentSpaceObject())
        .Subscribe([this](Unit) { ShowSystem(); })
        .WhileEnabled(this);
    if (const auto* marks = HighlighterModel::FindCurrent()) {
        marks->TrackedAction.Subscribe([this](const auto&) { ShowSystem(); }).WhileEnabled(this);
    }
    m_browser->OldSince().Subscribe([this](const auto&) { RefreshHeader(); }).WhileEnabled(this);
    m_browser->Failed().Subscribe([this](const General::Error& error) { ShowFailure(error); }).WhileEnabled(this);
    m_galaxySelector->OnValueChanged()
        .Subscribe([this](std::int64_t galaxy) { m_browser->GoTo({galaxy, m_browser->Place()->System}); })
        .WhileEnabled(this);
    m_systemSelector->OnValueChanged()
        .Subscribe([this](std::int64_t system) { m_browser->GoTo({m_browser->Place()->Galaxy, system}); })
        .WhileEnabled(this);
    m_settings->Vacation()
        .Subscribe([this](const auto& vacation) {
            const bool wasBlocked = m_blocker->isVisible();
            ShowVacation(vacation && vacation->Enabled);
            // During a vacation the galaxy cannot be seen, so the list is loaded anew when one begins or ends. Whatever
            // else changes needs no look, which may have its price.
            if (m_blocker->isVisible() != wasBlocked) {
                m_list->Reload();
            }
        })
        .WhileEnabled(this);
}

bool GalaxyPanel::IsMoving() const { return m_browser != nullptr && !m_browser->HasArrived(); }

void GalaxyPanel::ShowPlace(const Coordinate& place) {
    m_galaxySelector->SetValue(place.Galaxy);
    m_systemSelector->SetValue(place.System);
    if (!m_browser->HasArrived()) {
        m_sheet->Close();
    }
}

void GalaxyPanel::ShowSystem() {
    const auto& view = m_browser->Shown().Value();
    m_slots.clear();
    m_positions.clear();
    m_askedRow = -1;
    if (!view) {
        emit Changed();
        return;
    }
    const bool leavesOut = m_settings->FullyHideFilteredSlots.Value();
    for (const SystemObject& position : view->Positions) {
        if (position.Type != PositionType::Unknown && !(leavesOut && m_model->IsFilteredOut(position))) {
            if (m_askedRow < 0 && m_faces->IsAskedFor(position)) {
                m_askedRow = static_cast<int>(m_slots.size());
            }
            m_slots.append(QVariant::fromValue(m_faces->Of(position)));
            m_positions.push_back(position.Position);
        }
    }
    if (m_sheet->TargetState() == Drawer::State::Open) {
        const SystemObject* open = view->Find(m_options->Position());
        if (open != nullptr && m_browser->HasArrived()) {
            m_options->Refresh(*open);
        } else {
            m_sheet->Close();
        }
    }
    emit Changed();
    UncoverFound();
}

void GalaxyPanel::UncoverFound() {
    if (m_view->Found && m_browser->HasArrived() && std::exchange(m_uncovered, m_view->Found) != m_view->Found) {
        const auto row = std::ranges::find(m_positions, m_view->Found->Position);
        if (row != m_positions.end()) {
            ScrollRectExtensions::FocusOnRow(*m_list, static_cast<int>(row - m_positions.begin()));
        }
    }
}

int GalaxyPanel::OpenRow() const {
    if (m_sheet == nullptr || m_sheet->TargetState() != Drawer::State::Open) {
        return -1;
    }
    const auto open = std::ranges::find(m_positions, m_options->Position());
    return open != m_positions.end() ? static_cast<int>(open - m_positions.begin()) : -1;
}

void GalaxyPanel::Choose(int row, int part) {
    const auto& view = m_browser->Shown().Value();
    const SystemObject* position =
        view && m_browser->HasArrived() ? view->Find(m_positions.at(static_cast<std::size_t>(row))) : nullptr;
    if (position == nullptr) {
        return;
    }
    m_options->ShowPosition(*position, part < 0 ? std::nullopt : std::optional(static_cast<SlotPart>(part)));
    m_sheet->Open();
    if (std::exchange(m_view->Found, std::nullopt)) {
        ShowSystem();
    }
    emit Changed();
}

void GalaxyPanel::UncoverOpenRow() {
    const int row = OpenRow();
    QQuickItem* item = nullptr;
    QMetaObject::invokeMethod(m_list->Content(), "itemAtIndex", Q_RETURN_ARG(QQuickItem*, item), Q_ARG(int, row));
    const bool isInSight =
        item != nullptr && m_list->boundingRect().contains(m_list->mapRectFromItem(item, item->boundingRect()));
    if (row >= 0 && !isInSight) {
        ScrollRectExtensions::FocusOnRow(*m_list, row);
    }
}

void GalaxyPanel::GoHome() { m_browser->GoHome(); }

void GalaxyPanel::ShowFailure(const General::Error& error) {
    if (error.Message() == "VACATION_MODE") {
        ShowVacation(true);
        return;
    }
    if (error.Message() != "MISSING_RESOURCES") {
        return;
    }
    if (auto* modal = m_modals->Create<GenericBackModal>()) {
        const auto& player = m_player->Player().Value();
        modal->SetContentLocaKey("GalaxyOverview.Error.MissingResources",
            {player ? player->SwitchSystemCoordinatesDeuteriumCosts : std::int64_t{0}});
        modal->Show();
    }
}

void GalaxyPanel::ShowVacation(bool isOnVacation) {
    m_blocker->setVisible(isOnVacation);
    if (isOnVacation) {
        m_blocker->LocalizeText("GalaxyOverview.Error.PlayerOnVacation");
        m_blocker->ToggleImage(false);
        m_blocker->LocalizeActionButton("LOCA_SETTINGS_VACATION_BUTTON_STOP_TEXT");
        m_blocker->ShowActionButton([this] { m_players->HandlePlayerOnVacation(); });
    }
}

}  // namespace zorna

#include "moc_GalaxyPanel.cpp"
