#include "api/records/TechnologyAmounts.h"

#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<TechnologyAmountMapper>() {
    static const RecordTable table = TableFor<TechnologyAmountMapper>({
        {"technologyId", &TechnologyAmountMapper::TechnologyId, SkipNull()},
        {"amount", &TechnologyAmountMapper::Amount},
    });
    return table;
}

template <>
const RecordTable& Wire<Ship>() {
    static const RecordTable table = TableFor<Ship>({
        {"technologyId", &Ship::TechnologyId, SkipNull()},
        {"amount", &Ship::Amount},
    });
    return table;
}

}  // namespace zorna
