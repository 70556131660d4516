/*
 * Pairs an onboarding day with its completion state and names the list of such pairs that the
 * server's answer carries.
 */
#pragma once

#include "api/staticdata/records/Catalogue.h"
#include "core/collections/ValueList.h"
#include "introduction/records/TaskCompletionStateType.h"

namespace zorna {

/// One of a new player's first seven days.
struct OnboardingRewardState {
    // EventsModel drops days that are still Unknown after reading.
    OnboardingRewardType RewardType = OnboardingRewardType::Unknown;
    TaskCompletionStateType StateType = TaskCompletionStateType::Unknown;
    bool operator==(const OnboardingRewardState&) const = default;
};
template <>
const RecordTable& Wire<OnboardingRewardState>();

using OnboardingRewards = ValueList<OnboardingRewardState>;

}  // namespace zorna
