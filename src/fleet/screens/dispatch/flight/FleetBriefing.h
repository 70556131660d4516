#pragma once

#include <functional>

#include "fleet/controllers/FleetResponses.h"
#include "ui/kit/buttons/ButtonSimple.h"
#include "ui/navigation/panels/IBackTargetOverrideable.h"

namespace zorna {

class CargoBay;
class FleetController;
class IPanelControl;
class ModalFactory;
class PlayerModel;
class SendFleetViewModel;
class SpeedBar;
class StaticSettingsModel;
class ToggleButton;
class ToolTipController;

/// The second step of a fleet: mission, speed and cargo. The button sends it off, once, however long the server takes.
class FleetBriefing : public Component, public IBackTargetOverrideable {
    Q_OBJECT
    QML_NAMED_ELEMENT(FleetBriefingBase)
    Q_PROPERTY(zorna::ButtonSimple* sendFleet MEMBER m_sendFleet)
    Q_PROPERTY(zorna::SpeedBar* speedBar MEMBER m_speedBar)
    Q_PROPERTY(zorna::CargoBay* cargoBay MEMBER m_cargoBay)
    Q_PROPERTY(zorna::ToggleButton* returnOption MEMBER m_returnOption)
    Q_PROPERTY(zorna::LocalizedTextField* error MEMBER m_error)
    Q_PROPERTY(bool hasError MEMBER m_hasError NOTIFY Changed)
    Q_PROPERTY(bool isSending READ IsLeaving NOTIFY Changed)
    /// The fleet may wait at its target.
    Q_PROPERTY(bool hasHoldTime READ HasHoldTime NOTIFY Changed)
    Q_PROPERTY(bool hasReturnOption READ HasReturnOption NOTIFY Changed)

public:
    /// A step back leads to the choice of ships first, unless they are leaving.
    bool CanNavigateBack() const override { return IsLeaving(); }
    Q_INVOKABLE void OnNavigateBack() override { m_backClicks.OnNext({}); }
    Observable<Unit> OnBackClicked() const { return m_backClicks; }
    /// The player leaves the screen. A fleet that is being sent goes on.
    void Leave() { ++m_visit; }
    bool IsSending() const { return !m_sending.IsDisposed(); }
    /// The fleet that the player sees is being sent, and not one that he has sent before.
    bool IsLeaving() const { return IsSending() && m_sendingVisit == m_visit; }

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void OnPlanetChanged();
    bool HasHoldTime() const;
    bool HasReturnOption() const;
    void OnSendFleetClicked();
    void Ask(const Localizable& question, bool closeOnBackground);
    void ExecuteSendFleet(std::function<void()> onReport = {});
    void OnReport(const SendFleetReport& report, bool isLeft);
    void ShowErrors(const Localizable& text);
    void HideErrors();
    void RefreshSendButton();

    ButtonSimple* m_sendFleet = nullptr;
    SpeedBar* m_speedBar = nullptr;
    CargoBay* m_cargoBay = nullptr;
    ToggleButton* m_returnOption = nullptr;
    LocalizedTextField* m_error = nullptr;
    Service<const StaticSettingsModel> m_settings{this};
    Service<const PlayerModel> m_player{this};
    Service<SendFleetViewModel> m_fleet{this};
    Service<FleetController> m_fleetController{this};
    Service<IPanelControl> m_panelControl{this};
    Service<ModalFactory> m_modalFactory{this};
    Service<ToolTipController> m_toolTipController{this};
    Subject<Unit> m_backClicks;
    /// Lasts until the server has answered, whatever is on the screen.
    Subscription m_sending;
    int m_visit = 0;
    int m_sendingVisit = 0;
    bool m_isAsking = false;
    bool m_hasError = false;
};

}  // namespace zorna
