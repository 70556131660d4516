#include "ui/kit/effects/Light.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace zorna {
namespace {

constexpr int kStepsOfCorner = 16;
/// How many rings the light has outside its shape; one more lies in the middle.
constexpr int kRings = 9;

}  // namespace

Light::Rings Light::Shape() const {
    const double middleX = width() / 2;
    const double middleY = height() / 2;
    const double radius = std::clamp(m_radius, 0.0, std::min(middleX, middleY));
    const auto at = [=, this](int ring, int step) -> Point {
        if (ring == 0) {
            return {middleX, middleY, 1};
        }
        const double away = (ring - 1.0) / (kRings - 1);
        // Where a corner ends the next one begins, with a straight line between them.
        const int corner = step / (kStepsOfCorner + 1) % 4;
        const double turn = corner + static_cast<double>(step % (kStepsOfCorner + 1)) / kStepsOfCorner;
        const double angle = turn * std::numbers::pi / 2;
        const double right = corner == 0 || corner == 3 ? 1 : -1;
        const double down = corner < 2 ? 1 : -1;
        const double distance = radius + away * m_reach;
        return {middleX + right * (middleX - radius) + distance * std::cos(angle),
            middleY + down * (middleY - radius) + distance * std::sin(angle), (1 - away) * (1 - away)};
    };
    return {kRings + 1, 4 * (kStepsOfCorner + 1), at};
}

}  // namespace zorna

#include "moc_Light.cpp"
