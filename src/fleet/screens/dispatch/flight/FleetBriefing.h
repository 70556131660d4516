#pragma once

#include <QPointer>

#include "fleet/controllers/FleetResponses.h"
#include "ui/kit/buttons/ButtonSimple.h"

namespace zorna {

class CargoBay;
class FleetController;
class GenericYesNoModal;
class IPanelControl;
class ModalFactory;
class PlayerModel;
class SendFleetViewModel;
class SpeedBar;
class StaticSettingsModel;
class ToggleButton;
class ToolTipController;

/// The second step of a fleet: mission, speed and cargo. The button sends it off, once, however long the server takes.
class FleetBriefing : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(FleetBriefingBase)
    Q_PROPERTY(zorna::ButtonSimple* sendFleet MEMBER m_sendFleet)
    Q_PROPERTY(zorna::SpeedBar* speedBar MEMBER m_speedBar)
    Q_PROPERTY(zorna::CargoBay* cargoBay MEMBER m_cargoBay)
    Q_PROPERTY(zorna::ToggleButton* returnOption MEMBER m_returnOption)
    Q_PROPERTY(zorna::LocalizedTextField* error MEMBER m_error)
    Q_PROPERTY(bool hasError MEMBER m_hasError NOTIFY Changed)
    Q_PROPERTY(bool isSending READ IsSending NOTIFY Changed)
    /// The fleet may wait at its target.
    Q_PROPERTY(bool hasHoldTime READ HasHoldTime NOTIFY Changed)
    Q_PROPERTY(bool hasReturnOption READ HasReturnOption NOTIFY Changed)

public:
    /// Back to the choice of ships, which rests while they are being sent.
    Q_INVOKABLE void GoBack();
    Observable<Unit> OnBackClicked() const { return m_backClicks; }
    /// The player turns away from this flight. If the fleet is being sent, that goes on by itself.
    void Leave();
    bool IsSending() const { return !m_sending.IsDisposed(); }

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void OnPlanetChanged();
    bool HasHoldTime() const;
    bool HasReturnOption() const;
    void OnSendFleetClicked();
    void Ask(const Localizable& question, bool closeOnBackground);
    void ExecuteSendFleet();
    void OnReport(const SendFleetReport& report);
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
    /// Lasts until the server has answered or the player has left.
    Subscription m_sending;
    QPointer<GenericYesNoModal> m_question;
    bool m_isAsking = false;
    bool m_hasError = false;
};

}  // namespace zorna
