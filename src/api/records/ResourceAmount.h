#pragma once

#include "core/collections/Hash.h"
#include "core/enums/Resources.h"
#include "core/json/JsonForm.h"
#include "core/values/Decimal.h"

namespace zorna {

/// An amount of one resource, and how much of it was recycled.
struct ResourceAmount {
    zorna::ResourceType ResourceType = zorna::ResourceType::Metal;
    std::int64_t Amount = 0;
    std::int64_t Recycled = 0;
    bool operator==(const ResourceAmount&) const = default;
};
template <>
const RecordTable& Wire<ResourceAmount>();

/// By how many percent a resource is worth more or less.
struct Modifier {
    ModifierType Type = ModifierType::Resource;
    Decimal Percentage;
    ResourceType Resource = ResourceType::Metal;
    bool operator==(const Modifier&) const = default;
};
template <>
const RecordTable& Wire<Modifier>();

}  // namespace zorna
