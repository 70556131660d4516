#pragma once

#include "core/results/Report.h"
#include "fleet/records/CheckTargetErrors.h"
#include "galaxy/records/GalaxyErrors.h"
#include "galaxy/records/Phalanx.h"
#include "galaxy/records/RelocationErrors.h"

namespace zorna {

struct CheckPhalanxResponse
    : Report<Phalanxes, InvalidError, Galaxy::ForbiddenError, CheckTarget::ResourceNotFoundError, Galaxy::GameplayError,
          RequiredLockError, General::Error> {
    using Report::Report;
};

struct MissileAttackResponse
    : Report<Galaxy::MissileAttack, InvalidError, Galaxy::ForbiddenError, CheckTarget::ResourceNotFoundError,
          Galaxy::MissileError, RequiredLockError, General::Error> {
    using Report::Report;
};

struct RelocatePlanetResponse
    : Report<Success, InvalidError, General::ForbiddenError, RelocationError, RequiredLockError, General::Error> {
    using Report::Report;
};

struct CancelRelocationResponse : Report<Success, InvalidError, General::ForbiddenError, RelocationNotFoundError,
                                      RelocationError, RequiredLockError, General::Error> {
    using Report::Report;
};

}  // namespace zorna
