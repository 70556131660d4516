#include "fleet/records/Union.h"

#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<Union>() {
    using T = Union;
    static const RecordTable table = TableFor<T>({
        {"id", &T::Id, SkipNull()},
        {"owner", &T::Owner, SkipNull()},
        {"member", &T::Member, SkipNull()},
    });
    return table;
}

}  // namespace zorna
