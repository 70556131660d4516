#include "ui/scrolling/SnapMotion.h"

#include <algorithm>
#include <cmath>

namespace zorna {
namespace {

constexpr double kFlick = 0.001;

double SquaredLength(const AxisPair& pair) { return pair[0] * pair[0] + pair[1] * pair[1]; }

}  // namespace

AxisPair GetNearestSnap(const AxisPair& position, const std::vector<AxisPair>& snaps) {
    return *std::ranges::min_element(
        snaps, {}, [&](const AxisPair& snap) { return SquaredLength({snap[0] - position[0], snap[1] - position[1]}); });
}

void SnapMotion::BeginDrag() {
    m_currentOffset = {};
    m_isDecided = true;
}

bool SnapMotion::Drag(const AxisPair& movement, const std::array<bool, 2>& isScrolling) {
    bool isFarEnough = true;
    for (std::size_t axis = 0; axis < 2; ++axis) {
        m_currentOffset[axis] += movement[axis];
        isFarEnough = isFarEnough && (!isScrolling[axis] || std::abs(m_currentOffset[axis]) >= DragOffset[axis]);
    }
    return isFarEnough;
}

std::optional<AxisPair> SnapMotion::Decide(ScrollMotion& motion) {
    if (m_isDecided || motion.IsDragging()) {
        return {};
    }
    m_isDecided = true;
    if (NormalizedSnaps.empty() || SquaredLength(motion.Velocity()) > kFlick) {
        return {};
    }
    motion.StopMovement();
    const AxisPair snap = GetNearestSnap(motion.NormalizedPosition(), NormalizedSnaps);
    motion.SetNormalizedPosition(snap[0], 0);
    motion.SetNormalizedPosition(snap[1], 1);
    return motion.NormalizedPosition();
}

}  // namespace zorna
