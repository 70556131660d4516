#include "core/enums/Shop.h"

#include "core/enums/EnumTable.h"

namespace zorna {

template <>
const EnumTable& TableOf<BoughtResourceType>() {
    using enum BoughtResourceType;
    static const EnumTable table(None,
        {
            {Metal, "Metal", {.wire = "metal"}},
            {Crystal, "Crystal", {.wire = "crystal"}},
            {Deuterium, "Deuterium", {.wire = "deuterium"}},
            {AllLocalResources, "AllLocalResources", {.wire = "allLocalResources"}},
            {None, "None"},
        });
    return table;
}

template <>
const EnumTable& TableOf<RewardType>() {
    using enum RewardType;
    static const EnumTable table(Unknown,
        {
            {Resources, "Resources", {.wire = "resources"}},
            {Technology, "Technology", {.wire = "technology"}},
            {Item, "Item", {.wire = "item"}},
            {Officer, "Officer", {.wire = "officer"}},
            {Unknown, "Unknown"},
        });
    return table;
}

}  // namespace zorna
