#pragma once

#include "core/enums/Resources.h"
#include "core/json/JsonForm.h"

namespace zorna {

/// What a fleet is to carry of one resource.
struct CargoItem {
    ResourceType Resource = ResourceType::Metal;
    std::int64_t Amount = 0;
    bool operator==(const CargoItem&) const = default;
};
template <>
const RecordTable& Wire<CargoItem>();

}  // namespace zorna
