#include "ui/kit/progress/Arc.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

namespace zorna {
namespace {

/// The edge of the arc fades out over so many points, so that it is smooth.
constexpr double kEdge = 0.7;
constexpr int kStepsOfCircle = 96;
constexpr int kRings = 4;

}  // namespace

Arc::Rings Arc::Shape() const {
    const double value = std::clamp(m_value, 0.0, 1.0);
    if (value <= 0 || width() <= 0) {
        return {};
    }
    const double outer = std::min(width(), height()) / 2;
    const std::array<double, kRings> radii{outer, outer - kEdge, outer - m_line + kEdge, outer - m_line};
    const int steps = std::max(1, static_cast<int>(std::ceil(value * kStepsOfCircle)));
    const auto at = [=, this](int ring, int step) -> Point {
        const double angle = 2 * std::numbers::pi * value * step / steps;
        return {width() / 2 + radii[ring] * std::sin(angle), height() / 2 - radii[ring] * std::cos(angle),
            ring == 0 || ring == kRings - 1 ? 0.0 : 1.0};
    };
    return {kRings, steps, at};
}

}  // namespace zorna

#include "moc_Arc.cpp"
