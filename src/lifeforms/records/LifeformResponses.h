#pragma once

#include "api/responses/ErrorBodies.h"
#include "core/results/Report.h"
#include "lifeforms/records/LifeformResearch.h"

namespace zorna {

enum class LifeformErrorType {
    Unknown,
    ServiceError,
    InvalidApiSecurityToken,
    LifeformDeactivationDebug,
    LifeformNotDiscovered,
    LifeformsDoNotExistOnSpaceObjectType,
    LifeformTechtreeLocked,
    LifeformTechtreeSlotAlreadySelected,
    LifeformTechtreeResetFreeTierCooldown,
    LifeformTechtreeResetTierNoSlotSelected,
    NotEnougArtifacts,
};
template <>
const EnumTable& TableOf<LifeformErrorType>();

namespace LifeformError {

/// The rules of the game refuse something about the life on a planet.
struct GameplayError : EnumError<LifeformErrorType> {};

}  // namespace LifeformError

struct LifeformResearchTiersResponse : Report<LifeformResearchTiers, LifeformError::GameplayError, General::Error> {
    using Report::Report;
};

struct LifeformTechtreeSelectOptionResponse
    : Report<LifeformTechtreeSelectOptions, LifeformError::GameplayError, General::Error> {
    using Report::Report;
};

/// The result of every order that changes the life on a planet.
struct LifeformResponse : Report<Success, LifeformError::GameplayError, General::Error> {
    using Report::Report;
};

}  // namespace zorna
