#pragma once

#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class FleetBriefing;
class FleetSelection;
class FleetsAndExpeditionsHeader;
class PlanetModel;
class ResourceController;
class SendFleetViewModel;
class SettingsModel;
class UnionController;
class UnionModel;
struct UnionInvitation;

/// Where the player puts a fleet together and sends it: first the ships and their target, then the flight. The screen
/// that leads here has set in the model what is known already; the plan ends when the player leaves.
class SendFleetPanel : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::FleetsAndExpeditionsHeader* fleetSlots MEMBER m_fleetsHeader)
    Q_PROPERTY(zorna::FleetSelection* selection MEMBER m_selection)
    Q_PROPERTY(zorna::FleetBriefing* briefing MEMBER m_briefing)

public:
    void UpdateHeader(BaseHeader& header) override;
    void ShowSelection(bool isShown);

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void FollowUnions();
    void LeaveEndedUnion(const std::vector<UnionInvitation>& invitations);

    FleetsAndExpeditionsHeader* m_fleetsHeader = nullptr;
    FleetSelection* m_selection = nullptr;
    FleetBriefing* m_briefing = nullptr;
    Service<SettingsModel> m_settings{this};
    Service<SendFleetViewModel> m_fleet{this};
    Service<ResourceController> m_resources{this};
    Service<const PlanetModel> m_planet{this};
    Service<UnionController> m_unionController{this};
    Service<const UnionModel> m_unions{this};
};

}  // namespace zorna
