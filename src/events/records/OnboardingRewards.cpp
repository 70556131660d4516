#include "events/records/OnboardingRewards.h"

#include "core/enums/EnumTable.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const EnumTable& TableOf<TaskCompletionStateType>() {
    using enum TaskCompletionStateType;
    static const EnumTable table(Unknown,
        {
            {NotDone, "NotDone", {.wire = "not-done"}},
            {Claimable, "Claimable", {.wire = "claimable"}},
            {Tracked, "Tracked", {.wire = "tracked"}},
            {Done, "Done", {.wire = "done"}},
            {Unknown, "Unknown"},
        });
    return table;
}

template <>
const RecordTable& Wire<OnboardingRewardState>() {
    using T = OnboardingRewardState;
    static const RecordTable table = TableFor<T>({{"id", &T::RewardType}, {"state", &T::StateType}});
    return table;
}

}  // namespace zorna
