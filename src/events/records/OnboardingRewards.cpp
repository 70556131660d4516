/*
 * Maps the JSON fields of an onboarding day to its record; the id is read straight into the enum.
 */
#include "events/records/OnboardingRewards.h"

#include "core/enums/Shop.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<OnboardingRewardState>() {
    using T = OnboardingRewardState;
    static const RecordTable table = TableFor<T>({{"id", &T::RewardType}, {"state", &T::StateType}});
    return table;
}

}  // namespace zorna
