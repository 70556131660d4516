#pragma once

#include "core/json/JsonForm.h"

namespace zorna {

enum class ResourceType;

namespace v1 {

/// A resource as older answers have it.
struct Resource {
    std::string Name;
    float Amount = 0;
    ResourceType Type{};
    std::int64_t Storage = 0;
    double Production = 0;
    float BaseProduction = 0;
};

struct Production {
    Resource Metal;
    Resource Crystal;
    Resource Deuterium;
    Resource Energy;
};

}  // namespace v1

template <>
const RecordTable& Wire<v1::Resource>();
template <>
const RecordTable& Wire<v1::Production>();

/// What it costs in Dide Zizara to buy what an upgrade still needs.
struct BuildListCost {
    bool Possible = false;
    /// The order names it again, so that the player never pays another price.
    std::int64_t DarkMatterCost = 0;
    std::vector<v1::Resource> MissingResources;
};
template <>
const RecordTable& Wire<BuildListCost>();

}  // namespace zorna
