#include "galaxy/records/SystemAction.h"

#include <algorithm>

#include "core/enums/Galaxy.h"
#include "core/enums/RefusalReasons.h"
#include "core/enums/Resources.h"
#include "core/json/Record.h"

namespace zorna {

const Galaxy::NotPossibleReason* SystemAction::NotPossibleReason() const {
    const auto found = std::ranges::find_if(
        NotPossibleReasonList, [](const auto& reason) { return reason.Reason != zorna::NotPossibleReasonType::None; });
    return found != NotPossibleReasonList.end() ? &*found : nullptr;
}

zorna::NotPossibleReasonType SystemAction::NotPossibleReasonType() const {
    const auto* reason = NotPossibleReason();
    return reason != nullptr ? reason->Reason : zorna::NotPossibleReasonType::None;
}

template <>
const RecordTable& Wire<Galaxy::NotPossibleReason>() {
    using T = Galaxy::NotPossibleReason;
    static const RecordTable table = TableFor<T>({
        {"reason", &T::Reason},
        {"cooldown", &T::Cooldown, SkipNull()},
        {"resources", &T::Resources},
    });
    return table;
}

template <>
const RecordTable& Wire<SystemAction>() {
    using T = SystemAction;
    static const RecordTable table = TableFor<T>({
        {"type", &T::Type},
        {"costs", &T::Costs},
        {"notPossibleReasons", &T::NotPossibleReasonList},
    });
    return table;
}

}  // namespace zorna
