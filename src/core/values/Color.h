#pragma once

namespace zorna {

/// A colour with each channel from 0 to 1.
struct Color {
    float Red = 0;
    float Green = 0;
    float Blue = 0;
    float Alpha = 1;
    bool operator==(const Color&) const = default;
};

}  // namespace zorna
