#pragma once

#include "core/json/JsonForm.h"

namespace zorna {

enum class ResourceType;

/// What something costs of one resource.
struct Cost {
    ResourceType Resource{};
    std::int64_t Amount = 0;
    /// How much of the resource the planet lacks.
    std::int64_t Missing = 0;

    bool operator==(const Cost&) const = default;
};
template <>
const RecordTable& Wire<Cost>();

}  // namespace zorna
