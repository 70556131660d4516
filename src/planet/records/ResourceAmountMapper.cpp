/*
 * Binds the percentage to JSON, with ResourceAmount as the base, in a table built on first use.
 */
#include "planet/records/ResourceAmountMapper.h"

#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<ResourceAmountMapper>() {
    static const RecordTable table =
        TableFor<ResourceAmountMapper, ResourceAmount>({{"percentage", &ResourceAmountMapper::Percentage}});
    return table;
}

}  // namespace zorna
