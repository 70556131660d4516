#pragma once

#include "core/json/JsonForm.h"

namespace zorna {

/// What it costs in Dide Zizara to buy what an upgrade still needs.
struct BuildListCost {
    bool Possible = false;
    /// The price. The order names it again, so that the player never pays another one.
    std::int64_t DarkMatterCost = 0;
};
template <>
const RecordTable& Wire<BuildListCost>();

}  // namespace zorna
