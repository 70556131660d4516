#include "api/records/ResourceAmount.h"

#include "core/enums/Resources.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<ResourceAmount>() {
    static const RecordTable table = TableFor<ResourceAmount>({
        {"resource", &ResourceAmount::ResourceType},
        {"amount", &ResourceAmount::Amount, SkipNull()},
        {"recycled", &ResourceAmount::Recycled, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<Modifier>() {
    static const RecordTable table = TableFor<Modifier>({
        {"type", &Modifier::Type},
        {"modifier", &Modifier::Percentage},
        {"resource", &Modifier::Resource, SkipNull()},
    });
    return table;
}

}  // namespace zorna
