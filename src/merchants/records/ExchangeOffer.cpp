#include "merchants/records/ExchangeOffer.h"

#include <algorithm>

#include "core/enums/EnumTable.h"
#include "core/enums/Resources.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const EnumTable& TableOf<ResourceExchangeActionType>() {
    using enum ResourceExchangeActionType;
    static const EnumTable table(Unknown, {{Call, "Call"}, {Buy, "Buy"}, {Reroll, "Reroll"}, {Unknown, "Unknown"}});
    return table;
}

template <>
const RecordTable& Wire<ResourceExchangeAction>() {
    using T = ResourceExchangeAction;
    static const RecordTable table = TableFor<T>({
        {"type", &T::Type},
        {"notPossibleReasons", &T::NotPossibleReasons, SkipNull()},
        {"costs", &T::Costs, SkipNull()},
        {"technologies", &T::Technologies, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<ResourceExchangeInformation>() {
    using T = ResourceExchangeInformation;
    static const RecordTable table =
        TableFor<T>({{"tradingResource", &T::TradingResource}, {"modifiers", &T::Modifiers}});
    return table;
}

template <>
const RecordTable& Wire<ResourceExchangeOffer>() {
    using T = ResourceExchangeOffer;
    static const RecordTable table = TableFor<T>({
        {"actions", &T::Actions},
        {"callCost", &T::CallCost},
        {"information", &T::Information, FieldOption::LeaveOutWhenAbsent},
    });
    return table;
}

const ResourceExchangeAction* ResourceExchangeOffer::Find(ResourceExchangeActionType type) const {
    const auto action = std::ranges::find(Actions, type, &ResourceExchangeAction::Type);
    return action != Actions.end() ? &*action : nullptr;
}

std::vector<Cost> ResourceExchangeOffer::PriceOf(ResourceExchangeActionType type) const {
    const ResourceExchangeAction* action = Find(type);
    return action != nullptr ? action->Costs : std::vector<Cost>();
}

}  // namespace zorna
