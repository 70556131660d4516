#include "player/records/ClassActivation.h"

#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<ClassActivationItem>() {
    static const RecordTable table = TableFor<ClassActivationItem>({{"id", &ClassActivationItem::Id}});
    return table;
}

template <>
const RecordTable& Wire<ClassActivationMethod>() {
    using T = ClassActivationMethod;
    static const RecordTable table = TableFor<T>({
        {"type", &T::Type},
        {"notPossibleReasons", &T::NotPossibleReasons},
        {"items", &T::Items},
        {"costs", &T::Costs},
    });
    return table;
}

template <>
const RecordTable& Wire<ClassActivation>() {
    using T = ClassActivation;
    static const RecordTable table = TableFor<T>({{"id", &T::ClassId}, {"actions", &T::Actions}});
    return table;
}

bool HasSamePrice(const std::vector<ClassActivationMethod>& shown, const std::vector<ClassActivationMethod>& now) {
    // Of several ways to switch, the last one counts.
    return !shown.empty() && !now.empty() && shown.back().Type == now.back().Type &&
           shown.back().Costs == now.back().Costs;
}

bool IsPutDown(const std::vector<ClassActivationMethod>& shown) {
    return !shown.empty() && shown.back().Type == ClassActivationType::Deactivate;
}

}  // namespace zorna
