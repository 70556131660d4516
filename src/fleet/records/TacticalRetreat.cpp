#include "fleet/records/TacticalRetreat.h"

#include <algorithm>
#include <iterator>

#include "core/json/Record.h"

namespace zorna {

std::vector<std::int32_t> SendFleet::TacticalRetreat::States() const {
    std::vector<std::int32_t> states;
    std::ranges::transform(RetreatStates, std::back_inserter(states), &RetreatState::State);
    return states;
}

template <>
const RecordTable& Wire<SendFleet::TacticalRetreat::RetreatState>() {
    using T = SendFleet::TacticalRetreat::RetreatState;
    static const RecordTable table = TableFor<T>({{"state", &T::State, SkipNull()}});
    return table;
}

template <>
const RecordTable& Wire<SendFleet::TacticalRetreat>() {
    using T = SendFleet::TacticalRetreat;
    static const RecordTable table = TableFor<T>({
        {"retreatStates", &T::RetreatStates},
        {"fuelConsumption", &T::FuelConsumption, SkipNull()},
        {"currentSelectedState", &T::Selected, SkipNull()},
    });
    return table;
}

}  // namespace zorna
