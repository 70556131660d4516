#include "app/connections/Expeditions.h"

#include "core/enums/SpaceObjects.h"
#include "fleet/models/PlainSendFleetViewModel.h"
#include "fleet/screens/widgets/OneTapFleets.h"

namespace zorna {

Observable<Unit> Expeditions::Send(const FleetTemplate& preset, const Coordinate& target) {
    constexpr std::int32_t kFullSpeed = 100;
    const auto fleet = std::make_shared<PlainSendFleetViewModel>();
    fleet->ToLocation = target;
    fleet->ToLocationType = SpaceObjectType::Planet;
    fleet->MissionType = MissionTypes::Expedition;
    fleet->ShipsOnMission.Set(preset.Ships);
    return m_fleets.Send({fleet, MissionTypes::Expedition, preset.FleetSpeed.value_or(kFullSpeed),
        std::chrono::hours(preset.ExpeditionTime.value_or(1)), {}});
}

}  // namespace zorna
