#pragma once

#include "core/json/JsonForm.h"

namespace zorna {

enum class ResourceType;

/// What a fleet is to carry of one resource.
struct CargoItem {
    ResourceType Resource{};
    std::int64_t Amount = 0;
    bool operator==(const CargoItem&) const = default;
};
template <>
const RecordTable& Wire<CargoItem>();

}  // namespace zorna
