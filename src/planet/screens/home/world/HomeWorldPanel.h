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
    /// The sheet with the planet's settings, and the button whose menu leads there.
    Q_PROPERTY(QQuickItem* settings MEMBER m_sheet)
    Q_PROPERTY(QQuickItem* menuButton MEMBER m_menuButton)
    Q_PROPERTY(bool showsSettings READ ShowsSettings NOTIFY Changed)
    Q_PROPERTY(bool isOnVacation MEMBER m_isOnVacation NOTIFY Changed)

public:
    Q_INVOKABLE void OnShowPlanetSettingsButtonClicked();
    Q_INVOKABLE void OnVacationModeButtonClicked();

    bool CanNavigateBack() const override { return !m_showsSettings; }
    void OnNavigateBack() override { OnShowPlanetSettingsButtonClicked(); }

protected:
    void OnEnabled() override;

private:
    bool ShowsSettings() const { return m_showsSettings; }
    void ShowSettings(bool isShown);
    void Populate();
    void Refresh();

    Service<SignalBus> m_signalBus{this};
    Service<const SettingsModel> m_settings{this};
    Service<const PlayerModel> m_player{this};
    Service<PlayerController> m_players{this};
    Service<PlanetController> m_planets{this};
    PlanetView* m_planetView = nullptr;
    RefreshableUIControl* m_pull = nullptr;
    QQuickItem* m_sheet = nullptr;
    QQuickItem* m_menuButton = nullptr;
    bool m_showsSettings = false;
    bool m_isOnVacation = false;
};

}  // namespace zorna
