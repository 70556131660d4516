#include "planet/records/BuildListCost.h"

#include "core/enums/Resources.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<v1::Resource>() {
    using T = v1::Resource;
    static const RecordTable table = TableFor<T>({
        {"name", &T::Name},
        {"amount", &T::Amount},
        {"resource", &T::Type},
        {"storage", &T::Storage, SkipNull()},
        {"production", &T::Production, SkipNull()},
        {"baseProduction", &T::BaseProduction, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<v1::Production>() {
    using T = v1::Production;
    static const RecordTable table = TableFor<T>({
        {"metal", &T::Metal},
        {"crystal", &T::Crystal},
        {"deuterium", &T::Deuterium},
        {"energy", &T::Energy},
    });
    return table;
}

template <>
const RecordTable& Wire<BuildListCost>() {
    using T = BuildListCost;
    static const RecordTable table = TableFor<T>({
        {"possible", &T::Possible},
        {"darkMatterCost", &T::DarkMatterCost},
        {"missingResources", &T::MissingResources},
    });
    return table;
}

}  // namespace zorna
