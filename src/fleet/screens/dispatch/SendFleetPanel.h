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

/// Where the player puts a fleet together and sends it: first the ships and their target, then the flight. Whoever
/// leads here has said in the model what is known already.
class SendFleetPanel : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::FleetsAndExpeditionsHeader* fleetSlots MEMBER m_fleetsHeader)
    Q_PROPERTY(zorna::FleetSelection* selection MEMBER m_selection)
    Q_PROPERTY(zorna::FleetBriefing* briefing MEMBER m_briefing)

public:
    using BaseSubPanel::BaseSubPanel;
    void InjectDependencies(
        SettingsModel& settings, SendFleetViewModel& fleet, ResourceController& resources, const PlanetModel& planet);

    void UpdateHeader(BaseHeader& header) override;
    void ShowSelection(bool isShown);

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    FleetsAndExpeditionsHeader* m_fleetsHeader = nullptr;
    FleetSelection* m_selection = nullptr;
    FleetBriefing* m_briefing = nullptr;
    SettingsModel* m_settings = nullptr;
    SendFleetViewModel* m_fleet = nullptr;
    ResourceController* m_resources = nullptr;
    const PlanetModel* m_planet = nullptr;
    Subscription m_away;
};

}  // namespace zorna
