#pragma once

#include "api/responses/ErrorBodies.h"
#include "core/results/Report.h"
#include "events/records/InGameEvents.h"
#include "events/records/OnboardingRewards.h"
#include "events/records/RecurringRewards.h"

namespace zorna {

namespace Rewards {

enum class GamePlayErrorType {
    Unknown,
    InvalidAPISecurityToken,
    ServiceError,
    RewardAlreadyClaimed,
    RewardNotClaimable,
    TechnologyNotBuildable,
};

}  // namespace Rewards

template <>
const EnumTable& TableOf<Rewards::GamePlayErrorType>();

namespace Rewards {

/// Status 409: the reward cannot be claimed and stays where it is.
struct GamePlayError : EnumError<GamePlayErrorType> {};

}  // namespace Rewards

using ActiveEventsResponse =
    Report<ActiveEvents, InvalidError, General::ForbiddenError, RequiredLockError, General::Error>;

using RecurringRewardsResponse =
    Report<RecurringRewards, General::ForbiddenError, RequiredLockError, InvalidError, General::Error>;

using RecurringRewardProgressResponse =
    Report<RecurringRewardProgress, General::ForbiddenError, RequiredLockError, InvalidError, General::Error>;

using OnboardingRewardsResponse = Report<OnboardingRewards, General::ForbiddenError, Rewards::GamePlayError,
    RequiredLockError, InvalidError, General::Error>;

/// Whether the player has got what he wanted to claim.
using ClaimRewardResponse =
    Report<Success, General::ForbiddenError, Rewards::GamePlayError, RequiredLockError, InvalidError, General::Error>;

}  // namespace zorna
