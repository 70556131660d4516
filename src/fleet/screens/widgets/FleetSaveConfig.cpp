#include "fleet/screens/widgets/FleetSaveConfig.h"

#include "core/collections/Sequences.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Units.h"
#include "fleet/screens/dispatch/target/PlanetToggle.h"
#include "fleet/screens/widgets/FleetWidgetSettings.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "ui/inputs/amounts/Coordinates.h"

namespace zorna {
namespace {

constexpr MissionTypes kMissions[] = {MissionTypes::Attacking, MissionTypes::Transport, MissionTypes::Recycle,
    MissionTypes::Colonization, MissionTypes::Deployment};

}  // namespace

bool FleetSaveConfig::Restore() {
    const auto& planet = Planet().CurrentSpaceObject().Value();
    if (!planet) {
        return false;
    }
    const FleetSaveSettings first{planet->Coordinates, SpaceObjectType::Planet, MissionTypes::Deployment};
    const FleetSaveSettings settings = LoadSettings<FleetSaveSettings>(Widgets(), Widget()).value_or(first);
    for (const PlanetTechnologyPtr& ship : m_technologies->AsSelectableShip()) {
        Fleet().ShipsOnMission.Set(static_cast<ShipTypes>(ship->TechnologyId()), ship->Amount);
    }
    Fleet().ToLocation = settings.ToLocation ? settings.ToLocation : first.ToLocation;
    Fleet().ToLocationType = settings.ToLocationType;
    FollowTarget();
    SetSpeed(settings.FleetSpeed);
    ChooseMission(settings.Mission);
    return true;
}

/// The player types the target or chooses one of his worlds. Nothing has to be there yet.
void FleetSaveConfig::FollowTarget() {
    Fleet()
        .ToLocation.NotNull()
        .Subscribe([this](std::optional<Coordinate> place) { m_coordinates->SetCoordinate(*place); })
        .WhileEnabled(this);
    Fleet().ToLocationType.Subscribe([this](SpaceObjectType type) { m_toggle->SetActive(type); }).WhileEnabled(this);
    m_coordinates->CurrentCoordinate.Subscribe([this](const Coordinate& place) { Fleet().ToLocation = place; })
        .WhileEnabled(this);
    m_toggle->ActiveSpaceObject.Subscribe([this](SpaceObjectType type) { Fleet().ToLocationType = type; })
        .WhileEnabled(this);
}

/// There is no target when another device has switched the planet meanwhile. Then the stored setup stays.
std::string FleetSaveConfig::Store() const {
    if (!Fleet().ToLocation.Value()) {
        return {};
    }
    return ToJson(FleetSaveSettings{Fleet().ToLocation.Value(), Fleet().ToLocationType.Value(), Mission(), Speed()})
        .value_or("");
}

QVariantList FleetSaveConfig::Missions() const {
    QVariantList missions;
    for (const MissionTypes mission : kMissions) {
        missions.append(QVariantMap{{"sprite", QString::fromStdString(GetSpriteName(mission)) + "_flat"},
            {"textKey", QString::fromStdString(GetLocaKey(mission))}});
    }
    return missions;
}

int FleetSaveConfig::Chosen() const { return IndexOf(kMissions, Mission()); }

void FleetSaveConfig::Choose(int mission) { ChooseMission(kMissions[mission]); }

}  // namespace zorna

#include "moc_FleetSaveConfig.cpp"
