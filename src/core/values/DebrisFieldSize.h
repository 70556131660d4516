#pragma once

#include <cstdint>

#include "core/values/Color.h"

namespace zorna {

enum class DebrisFieldSizeTypes { Small, Medium, Large };

/// The colour of a debris field from an amount on.
struct DebrisFieldSize {
    DebrisFieldSizeTypes Type = DebrisFieldSizeTypes::Small;
    zorna::Color Color;
    std::int64_t SizeThreshold = 0;
};

}  // namespace zorna
