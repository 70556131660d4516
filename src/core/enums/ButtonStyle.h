#pragma once

#include <cstdint>

namespace zorna {

/// The look of a button.
enum class ButtonStyle : std::int32_t {
    BLUE,
    BROWN,
    CYAN,
    GOLD,
    GREEN,
    PURPLE,
    RED,
    GRAY,
    BLUE_FLAT,
    YELLOW,
    GOLD_CLAIM,
    UNKNOWN = 100,
};

}  // namespace zorna
