#pragma once

#include "core/json/JsonForm.h"

namespace zorna {

/// The fleets of several players that fly together.
struct Union {
    std::int64_t Id = 0;
    /// Whether the player founded it, and whether a fleet of theirs flies with it.
    bool Owner = false;
    bool Member = false;
    bool operator==(const Union&) const = default;
};
template <>
const RecordTable& Wire<Union>();

}  // namespace zorna
