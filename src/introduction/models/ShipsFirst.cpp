#include "introduction/models/ShipsFirst.h"

#include <algorithm>

#include "api/staticdata/records/Technology.h"
#include "introduction/records/ImiAction.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"

namespace zorna {

std::shared_ptr<const ImiAction> ShipsFirst::StepFor(const std::shared_ptr<const ImiAction>& action) const {
    using enum ImmersivePlayerIntroduction::ActionType;
    // Of a flight under way the ships are missing for good reason.
    if (action == nullptr || action->Type != SendFleet) {
        return action;
    }
    const auto missing = std::ranges::find_if(action->RequiredTechnologies, [this](const RequiredTechnology& needed) {
        const auto ship = needed.TechnologyDetails != nullptr
                              ? m_technologies.GetPlanetaryTechnology(needed.TechnologyDetails->Id)
                              : nullptr;
        return ship != nullptr && ship->Amount < needed.Amount;
    });
    if (missing == action->RequiredTechnologies.end()) {
        return action;
    }
    const auto& queues = m_planet.BuildList.Value();
    const bool isUnderWay = queues && std::ranges::any_of(queues->All(), [&](const BuildListEntry* entry) {
        return entry->Technology != nullptr && entry->Technology->Id == missing->TechnologyDetails->Id;
    });
    return std::make_shared<const ImiAction>(ImiAction{.Id = action->Id,
        .Name = action->Name,
        .Type = isUnderWay ? Unknown : BuildTechnology,
        .TechnologyDetails = missing->TechnologyDetails,
        .SpaceObjectTarget = action->SpaceObjectTarget,
        .TaskId = action->TaskId,
        .ChapterId = action->ChapterId});
}

}  // namespace zorna
