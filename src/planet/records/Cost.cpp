#include "planet/records/Cost.h"

#include "core/enums/Resources.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<Cost>() {
    static const RecordTable table = TableFor<Cost>({
        {"resource", &Cost::Resource},
        {"amount", &Cost::Amount, SkipNull()},
        {"missing", &Cost::Missing, SkipNull()},
    });
    return table;
}

}  // namespace zorna
