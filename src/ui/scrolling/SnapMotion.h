#pragma once

#include <optional>
#include <vector>

#include "ui/scrolling/ScrollMotion.h"

namespace zorna {

/// Decides, once after each drag, where a list comes to rest. A flick is left alone.
class SnapMotion {
public:
    /// The normalized positions at which the list may come to rest. Without any, it stays where it is let go.
    std::vector<AxisPair> NormalizedSnaps;
    /// How far the pointer has to go on an axis before the list follows.
    AxisPair DragOffset{};

    void BeginDrag();
    /// Adds a movement to the way of the pointer; true once that is far enough for the list to follow.
    bool Drag(const AxisPair& movement, const std::array<bool, 2>& isScrolling);
    void EndDrag() { m_isDecided = false; }
    const AxisPair& CurrentOffset() const { return m_currentOffset; }

    /// Decides where the list comes to rest, when the moment has come, and returns that place. To be called at each
    /// step.
    std::optional<AxisPair> Decide(ScrollMotion& motion);

private:
    AxisPair m_currentOffset{};
    bool m_isDecided = true;
};

/// The nearest of the snaps; the first one when several are equally near.
AxisPair GetNearestSnap(const AxisPair& position, const std::vector<AxisPair>& snaps);

}  // namespace zorna
