#pragma once

#include "core/streams/Subject.h"
#include "fleet/controllers/FleetResponses.h"
#include "ui/kit/components/Component.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

class BoundedScrollRect;
class ButtonSimple;
class CoordinatesMini;
class FleetController;
class PlanetController;
class PlanetModel;
class PlayerModel;
class Pressable;
class SendFleetViewModel;
class Ships;
class ToolTipController;

/// The first step of a fleet: its ships and where they are to go. Whatever changes, the server says at once what the
/// fleet could do there.
class FleetSelection : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(FleetSelectionBase)
    Q_PROPERTY(zorna::Ships* ships MEMBER m_ships)
    Q_PROPERTY(zorna::CoordinatesMini* target MEMBER m_target)
    Q_PROPERTY(zorna::ButtonSimple* next MEMBER m_next)
    Q_PROPERTY(zorna::Pressable* navigationHubButton MEMBER m_navigationHubButton)
    Q_PROPERTY(zorna::BoundedScrollRect* scroll MEMBER m_scroll)
    Q_PROPERTY(zorna::LocalizedTextField* error MEMBER m_error)
    /// How many ships are chosen, and how much they can carry.
    Q_PROPERTY(zorna::LocalizedTextField* summary MEMBER m_summary)
    /// Something keeps the fleet at home.
    Q_PROPERTY(bool hasError MEMBER m_hasError NOTIFY Changed)
    /// There is room for the hub beside the ships.
    Q_PROPERTY(bool hasRoom MEMBER m_hasRoom)
    Q_PROPERTY(bool isHubOpen MEMBER m_isHubOpen WRITE ToggleNavigationHub NOTIFY Changed)
    /// The player has pressed next before the server has answered.
    Q_PROPERTY(bool isWaiting MEMBER m_isNextWanted NOTIFY Changed)
    /// Another planet has been chosen: the ships of this one are of no use any more.
    Q_PROPERTY(bool isLeaving MEMBER m_isLeaving NOTIFY Changed)

public:
    /// The selection is complete, and the player wants to plan the flight.
    Observable<Unit> CanProceed() const { return m_canProceed; }
    void ToggleNavigationHub(bool isShown);
    /// Shows the first ships again, with which the next fleet begins.
    void Reset();

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void ShowDefaultTarget();
    void OfferTargets(const Localizable& problem);
    void CheckFleetSelection();
    void OnChecked(const CheckTargetResponse& response, MissionTypes wantedMission);
    void ShowState();
    void ShowSummary();
    void OnNextClicked();
    void Proceed(const CheckTargetResponse& response);
    void HandleCheckTargetStateError(const CheckTargetResponse& response);

    Ships* m_ships = nullptr;
    CoordinatesMini* m_target = nullptr;
    ButtonSimple* m_next = nullptr;
    Pressable* m_navigationHubButton = nullptr;
    BoundedScrollRect* m_scroll = nullptr;
    LocalizedTextField* m_error = nullptr;
    LocalizedTextField* m_summary = nullptr;
    Service<ToolTipController> m_toolTipController{this};
    Service<PlanetController> m_planetController{this};
    Service<FleetController> m_fleetController{this};
    Service<SendFleetViewModel> m_fleet{this};
    Service<const PlanetModel> m_planet{this};
    Service<const PlayerModel> m_player{this};
    Subject<Unit> m_canProceed;
    Subscription m_check;
    /// The button to the hub pulses when help is there.
    Link m_pulse;
    bool m_hasError = false;
    bool m_hasRoom = true;
    bool m_isHubOpen = false;
    bool m_isNextWanted = false;
    bool m_isLeaving = false;
};

}  // namespace zorna
