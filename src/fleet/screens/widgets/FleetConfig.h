#pragma once

#include "fleet/models/SendFleetViewModel.h"
#include "ui/widgets/WidgetConfiguration.h"
#include "ui/widgets/WidgetId.h"

namespace zorna {

class FleetController;
class PlanetModel;
class ResourcesModel;
class SettingsModel;
class SpeedBar;
class WidgetController;

/// Where the player sets up a widget that sends a fleet: with each change, the server says whether the flight is
/// possible. This borrows the fleet of the screens for sending, which are closed meanwhile.
class FleetConfig : public WidgetConfiguration {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(zorna::SpeedBar* speedBar MEMBER m_speedBar)
    Q_PROPERTY(bool isChecking MEMBER m_isChecking NOTIFY Changed)
    Q_PROPERTY(bool isValid MEMBER m_isValid NOTIFY Changed)
    /// Why the fleet could not leave; empty when nothing is known against it. Fuel can be missing for a valid setup,
    /// too.
    Q_PROPERTY(QString problem MEMBER m_problem NOTIFY Changed)

public:
    void InitializeCurrentConfiguration(const WidgetCacheKey& widget) override;
    void OnSavePressed() override;

protected:
    void OnDisabled() override;

    /// Fills the fleet from what is stored, if anything is. False when nothing can be set up.
    virtual bool Restore() = 0;
    /// The player's present choice, as it is stored.
    virtual std::string Store() const = 0;

    void ChooseMission(MissionTypes mission);
    MissionTypes Mission() const { return m_mission; }

    SendFleetViewModel& Fleet() const { return *m_fleet; }
    WidgetController& Widgets() const { return *m_widgets; }
    const PlanetModel& Planet() const { return *m_planet; }
    const WidgetCacheKey& Widget() const { return m_widget; }
    /// The speed in percent: as it was stored, until the player chooses another one.
    std::int64_t Speed() const;
    void SetSpeed(std::int64_t speed) { m_speed = speed; }

private:
    void CheckTarget();
    void OnChecked();
    void ShowState();
    bool LacksFuel() const;
    void Release();

    Service<FleetController> m_fleets{this};
    Service<SendFleetViewModel> m_fleet{this};
    Service<WidgetController> m_widgets{this};
    Service<const PlanetModel> m_planet{this};
    Service<const ResourcesModel> m_resources{this};
    Service<const SettingsModel> m_settings{this};
    SpeedBar* m_speedBar = nullptr;
    WidgetCacheKey m_widget;
    MissionTypes m_mission = MissionTypes::None;
    std::int64_t m_speed = 100;
    Subscription m_check;
    Lifetime m_following;
    QString m_problem;
    bool m_isRestored = false;
    bool m_isChecking = false;
    bool m_isValid = false;
    bool m_lacksFuel = false;
};

}  // namespace zorna
