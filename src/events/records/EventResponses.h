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

/// The reward stays where it is.
struct GamePlayError : EnumError<GamePlayErrorType> {};

}  // namespace Rewards

struct ActiveEventsResponse
    : Report<ActiveEvents, InvalidError, General::ForbiddenError, RequiredLockError, General::Error> {
    using Report::Report;
};

struct RecurringRewardsResponse
    : Report<RecurringRewards, General::ForbiddenError, RequiredLockError, InvalidError, General::Error> {
    using Report::Report;
};

struct RecurringRewardProgressResponse
    : Report<RecurringRewardProgress, General::ForbiddenError, RequiredLockError, InvalidError, General::Error> {
    using Report::Report;
};

struct OnboardingRewardsResponse : Report<OnboardingRewards, General::ForbiddenError, Rewards::GamePlayError,
                                       RequiredLockError, InvalidError, General::Error> {
    using Report::Report;
};

/// Whether the player has got what he wanted to claim.
struct ClaimRewardResponse : Report<Success, General::ForbiddenError, Rewards::GamePlayError, RequiredLockError,
                                 InvalidError, General::Error> {
    using Report::Report;
};

}  // namespace zorna
