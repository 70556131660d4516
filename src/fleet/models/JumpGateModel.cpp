#include "fleet/models/JumpGateModel.h"

#include "core/enums/BuildingTypes.h"
#include "core/enums/SpaceObjects.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"

namespace zorna {
namespace {

constexpr auto kJumpGate = static_cast<std::int64_t>(BuildingTypes::JumpGate);

}  // namespace

bool JumpGateModel::IsJumpGatePresent() const {
    const PlanetTechnologyPtr gate = m_technologies.GetPlanetaryTechnology(kJumpGate);
    return !gate || gate->Level > 0;
}

bool JumpGateModel::CanShowJumpGate() const {
    return m_technologies.CurrentTechLevelForPlanet(kJumpGate) > 0 && IsOnMoon();
}

bool JumpGateModel::IsOnMoon() const {
    const auto& current = m_planet.CurrentSpaceObject().Value();
    return current && current->Type == SpaceObjectType::Moon;
}

}  // namespace zorna
