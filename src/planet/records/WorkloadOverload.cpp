#include "planet/records/WorkloadOverload.h"

#include "core/enums/EnumTable.h"

namespace zorna {

template <>
const EnumTable& TableOf<WorkloadOverload>() {
    using enum WorkloadOverload;
    static const EnumTable table(
        Unknown, {{None, "None"}, {ClassRequired, "ClassRequired"}, {Possible, "Possible"}, {Unknown, "Unknown"}});
    return table;
}

}  // namespace zorna
