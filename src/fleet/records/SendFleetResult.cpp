#include "fleet/records/SendFleetResult.h"

#include "core/enums/EnumTable.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const EnumTable& TableOf<SendFleetResult::ModeType>() {
    using enum SendFleetResult::ModeType;
    static const EnumTable table(Unknown,
        {
            {None, "None"},
            {Normal, "Normal"},
            {MissileAttack, "MissileAttack"},
            {Discover, "Discover"},
            {SpySystem, "SpySystem"},
            {DiscoverSystem, "DiscoverSystem"},
            {Unknown, "Unknown"},
        });
    return table;
}

template <>
const RecordTable& Wire<SendFleetResult::Fleet>() {
    using T = SendFleetResult::Fleet;
    static const RecordTable table = TableFor<T>({{"target", &T::Target}, {"ships", &T::Ships}});
    return table;
}

template <>
const RecordTable& Wire<SendFleetResult>() {
    using T = SendFleetResult;
    static const RecordTable table = TableFor<T>({{"mode", &T::Mode}, {"fleets", &T::Fleets}});
    return table;
}

}  // namespace zorna
