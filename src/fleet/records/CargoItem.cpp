#include "fleet/records/CargoItem.h"

#include "core/enums/Resources.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<CargoItem>() {
    static const RecordTable table =
        TableFor<CargoItem>({{"resource", &CargoItem::Resource}, {"amount", &CargoItem::Amount}});
    return table;
}

}  // namespace zorna
