#pragma once

#include "ui/frame/panels/CurrentPlanetPanel.h"
#include "ui/navigation/panels/IBackTargetOverrideable.h"

namespace zorna {

class PlanetController;
class PlanetView;
class PlayerController;
class PlayerModel;
class RefreshableUIControl;
class SettingsModel;
class SignalBus;

/// The planet or moon that the player looks at, what goes on there, and the sheet with its settings.
class HomeWorldPanel : public CurrentPlanetPanel, public IBackTargetOverrideable {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::PlanetView* planetView MEMBER m_planetView)
    Q_PROPERTY(zorna::RefreshableUIControl* pull MEMBER m_pull)
    Q_PROPERTY(bool showsSettings READ ShowsSettings NOTIFY Changed)
    Q_PROPERTY(bool isOnVacation MEMBER m_isOnVacation NOTIFY Changed)

public:
    using CurrentPlanetPanel::CurrentPlanetPanel;
    void InjectDependencies(SignalBus& signalBus, const SettingsModel& settings, const PlayerModel& player,
        PlayerController& players, PlanetController& planets) {
        m_signalBus = &signalBus;
        m_settings = &settings;
        m_player = &player;
        m_players = &players;
        m_planets = &planets;
    }

    Q_INVOKABLE void OnShowPlanetSettingsButtonClicked() { ShowSettings(!m_showsSettings); }
    Q_INVOKABLE void OnVacationModeButtonClicked();

    bool CanNavigateBack() const override { return !m_showsSettings; }
    void OnNavigateBack() override { ShowSettings(false); }

signals:
    void Changed();

protected:
    void OnEnabled() override;

private:
    bool ShowsSettings() const { return m_showsSettings; }
    void ShowSettings(bool isShown);
    void Populate();
    void Refresh();

    SignalBus* m_signalBus = nullptr;
    const SettingsModel* m_settings = nullptr;
    const PlayerModel* m_player = nullptr;
    PlayerController* m_players = nullptr;
    PlanetController* m_planets = nullptr;
    PlanetView* m_planetView = nullptr;
    RefreshableUIControl* m_pull = nullptr;
    bool m_showsSettings = false;
    bool m_isOnVacation = false;
};

}  // namespace zorna
