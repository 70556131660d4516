#include "planet/records/BuildListCost.h"

#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<BuildListCost>() {
    using T = BuildListCost;
    static const RecordTable table = TableFor<T>({
        {"possible", &T::Possible},
        {"darkMatterCost", &T::DarkMatterCost},
    });
    return table;
}

}  // namespace zorna
