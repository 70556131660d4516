#include "ui/frame/menu/radial/FanShape.h"

#include <algorithm>
#include <numbers>

namespace zorna {
namespace {

/// The distance from one entry to the next along the arc.
constexpr double kSpacing = 84;
/// The distance from the middle of an entry to the screen's edge.
constexpr double kMargin = 40;
constexpr double kSmallestRadius = 104;
/// The greatest angle of the arc, beyond which the outer entries would hang down.
constexpr double kWidest = 86;
constexpr double kDegrees = 180 / std::numbers::pi;

}  // namespace

FanShape FanShape::For(int entries, double button, double screenWidth) {
    const double length = kSpacing * (entries - 1);
    const double room = screenWidth / 2 - kMargin;
    const double radius = std::min(std::max(kSmallestRadius, length / 2 * kDegrees / kWidest), room);
    return {
        std::clamp(button, radius + kMargin, screenWidth - radius - kMargin),
        radius,
        std::min(kWidest, length / 2 / radius * kDegrees),
    };
}

}  // namespace zorna
