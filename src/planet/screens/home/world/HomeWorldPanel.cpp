#include "planet/screens/home/world/HomeWorldPanel.h"

#include "account/models/SettingsModel.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/streams/Combine.h"
#include "core/streams/FirstOrNone.h"
#include "planet/controllers/PlanetController.h"
#include "planet/screens/home/world/PlanetView.h"
#include "player/controllers/PlayerController.h"
#include "player/models/PlayerModel.h"
#include "ui/kit/spoken/Foothold.h"
#include "ui/scrolling/RefreshableUIControl.h"

namespace zorna {

void HomeWorldPanel::OnEnabled() {
    ShowSettings(false);
    // The settings of the planet close when another screen opens over them.
    m_signalBus->Subscribe<OpeningPanel>([this](const OpeningPanel&) { ShowSettings(false); }).WhileEnabled(this);
    m_player->Player().NotNull().Subscribe([this](const auto&) { Populate(); }).WhileEnabled(this);
    m_settings->Vacation()
        .Subscribe([this](const std::optional<VacationSettings>& vacation) {
            m_isOnVacation = vacation && vacation->Enabled;
            emit Changed();
        })
        .WhileEnabled(this);
    m_pull->OnRefresh().Subscribe([this](Unit) { Refresh(); }).WhileEnabled(this);
}

void HomeWorldPanel::Refresh() {
    // The first of these also reads the player, the second the queues.
    FirstOrNone(WhenAll(m_planets->RefreshPlanetAndTechnologyData(), m_planets->RefreshPlanetData()))
        .Subscribe([this](const auto&) { m_pull->EndRefreshing(); })
        .WhileEnabled(this);
}

void HomeWorldPanel::Populate() {
    const Player& player = *m_player->Player().Value();
    for (const Player::SpaceObject* planet : player.SortedPlanets()) {
        if (planet->Id == player.CurrentPlanetId ||
            (planet->HasMoon() && planet->GetMoonId() == player.CurrentPlanetId)) {
            m_planetView->SetPlanetAndMoon(*planet);
            return;
        }
    }
}

void HomeWorldPanel::OnShowPlanetSettingsButtonClicked() {
    const bool isReaderInside = Foothold::IsInside(*m_sheet);
    ShowSettings(!m_showsSettings);
    if (isReaderInside) {
        Foothold::StandOn(*m_menuButton);
        Foothold::GoBack();
    }
}

void HomeWorldPanel::ShowSettings(bool isShown) {
    m_showsSettings = isShown;
    emit Changed();
}

void HomeWorldPanel::OnVacationModeButtonClicked() { m_players->HandlePlayerOnVacation(); }

}  // namespace zorna

#include "moc_HomeWorldPanel.cpp"
