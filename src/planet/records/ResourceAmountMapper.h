#pragma once

#include "api/records/ResourceAmount.h"

namespace zorna {

/// An amount of a resource with a percentage that belongs to it.
struct ResourceAmountMapper : ResourceAmount {
    float Percentage = 0;
    bool operator==(const ResourceAmountMapper&) const = default;
};
template <>
const RecordTable& Wire<ResourceAmountMapper>();

}  // namespace zorna
