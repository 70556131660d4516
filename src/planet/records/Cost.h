#pragma once

#include "core/enums/Resources.h"
#include "core/json/JsonForm.h"

namespace zorna {

/// What something costs of one resource.
struct Cost {
    ResourceType Resource = ResourceType::Metal;
    std::int64_t Amount = 0;
    /// What the planet lacks of it.
    std::int64_t Missing = 0;

    bool operator==(const Cost&) const = default;
};
template <>
const RecordTable& Wire<Cost>();

}  // namespace zorna
