#include "fleet/records/JumpGateTargets.h"

#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<BasicOwnableSpaceObject>() {
    using T = BasicOwnableSpaceObject;
    static const RecordTable table = TableFor<T, BasicSpaceObject>({{"owner", &T::Owner}});
    return table;
}

template <>
const RecordTable& Wire<JumpGateTargets>() {
    using T = JumpGateTargets;
    static const RecordTable table = TableFor<T>({{"cooldown", &T::Cooldown, UnixTime()}, {"targets", &T::Targets}});
    return table;
}

}  // namespace zorna
