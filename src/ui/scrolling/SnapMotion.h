#pragma once

#include <optional>
#include <vector>

#include "ui/scrolling/ScrollMotion.h"

namespace zorna {

/// Decides, once after each drag, where a list comes to rest. A flick is left alone.
class SnapMotion {
public:
    /// Normalized positions; none: the list stays where it is let go.
    std::vector<AxisPair> NormalizedSnaps;
    /// How far the pointer goes on an axis before the list follows.
    AxisPair DragOffset{};

    void BeginDrag();
    /// Adds to the way of the pointer. True once it is far enough for the list to follow.
    bool Drag(const AxisPair& movement, const std::array<bool, 2>& isScrolling);
    void EndDrag() { m_isDecided = false; }
    const AxisPair& CurrentOffset() const { return m_currentOffset; }

    /// To be asked at each step; the place that the motion was put to, when this was the moment.
    std::optional<AxisPair> Decide(ScrollMotion& motion);

private:
    AxisPair m_currentOffset{};
    bool m_isDecided = true;
};

/// The first of equally near ones.
AxisPair GetNearestSnap(const AxisPair& position, const std::vector<AxisPair>& snaps);

}  // namespace zorna
