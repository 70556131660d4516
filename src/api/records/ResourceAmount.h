#pragma once

#include "core/collections/Hash.h"
#include "core/json/JsonForm.h"
#include "core/values/Decimal.h"

namespace zorna {

enum class ModifierType;
enum class ResourceType;

/// An amount of one resource, and how much of it was recycled.
struct ResourceAmount {
    zorna::ResourceType ResourceType{};
    std::int64_t Amount = 0;
    std::int64_t Recycled = 0;
    bool operator==(const ResourceAmount&) const = default;
};
template <>
const RecordTable& Wire<ResourceAmount>();

/// By how many percent a resource is worth more or less.
struct Modifier {
    ModifierType Type{};
    Decimal Percentage;
    ResourceType Resource{};
    bool operator==(const Modifier&) const = default;
};
template <>
const RecordTable& Wire<Modifier>();

}  // namespace zorna
