#pragma once

#include "core/json/JsonForm.h"

namespace zorna {

/// Where a page stands in a list that comes in pages.
struct Pages {
    std::int64_t Current = 0;
    std::int64_t Total = 0;
    bool operator==(const Pages&) const = default;
};
template <>
const RecordTable& Wire<Pages>();

}  // namespace zorna
