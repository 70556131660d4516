#pragma once

#include "core/results/Report.h"
#include "planet/records/BuildListCost.h"
#include "planet/records/CombatDetails.h"
#include "planet/records/PlanetErrors.h"

namespace zorna {

struct CombatDetailsResponse : Report<CombatDetails, InvalidError, General::ForbiddenError, RequiredLockError,
                                   InternalServerError, General::Error> {
    using Report::Report;
};

struct DeletePlanetResponse : Report<Success, Planet::Delete::ForbiddenError, Planet::Delete::ResourceNotFoundError,
                                  Planet::Delete::GamePlayError, RequiredLockError, General::Error> {
    using Report::Report;
};

struct BuildListCostResponse
    : Report<BuildListCost, General::ForbiddenError, Planet::Costs::GamePlayError, RequiredLockError, General::Error> {
    using Report::Report;
};

}  // namespace zorna
