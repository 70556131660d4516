#include "ui/images/space/SpaceBackground.h"

namespace zorna {

constexpr int kStep = 64;
constexpr double kLongestSide = 1280;

/// The picture is so soft that it needs no more pixels than points. Its size grows in steps, so that a window that
/// grows draws it seldom.
QSize SpaceBackground::PixelsFor(qreal /*ratio*/) const {
    const double shrink = std::min(1.0, kLongestSide / std::max({width(), height(), 1.0}));
    const auto stepped = [shrink](double side) { return static_cast<int>(std::ceil(side * shrink / kStep)) * kStep; };
    return {stepped(width()), stepped(height())};
}

}  // namespace zorna

#include "moc_SpaceBackground.cpp"
