#include "fleet/records/Cargo.h"

#include "api/staticdata/IdConverters.h"
#include "core/enums/Resources.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<Cargo>() {
    static const RecordTable table = TableFor<Cargo>({
        {"resource", &Cargo::Detail, ResourceTypeToResourceConverter()},
        {"amount", &Cargo::Amount, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<CargoItem>() {
    static const RecordTable table =
        TableFor<CargoItem>({{"resource", &CargoItem::Resource}, {"amount", &CargoItem::Amount}});
    return table;
}

}  // namespace zorna
