#pragma once

#include <optional>
#include <vector>

#include "core/time/Clock.h"
#include "ui/scrolling/ScrollMotion.h"

namespace zorna {

enum class SwipeDirection;

/// Tells a quick swipe from a drag: a swipe is over soon, and neither short nor long.
class FlingRecognizer {
public:
    Milliseconds Time{150};
    double MinDistance = 100;
    double MaxDistance = 400;

    void BeginDrag(int pointer, const AxisPair& position);
    /// Ends the drag and returns the directions of the swipe: two for a diagonal one, the sideways direction first, and
    /// none for a drag.
    std::vector<SwipeDirection> EndDrag(int pointer, const AxisPair& position);

private:
    struct PointerData {
        int Id;
        AxisPair Position;
        TimePoint Time;
    };
    bool IsInFlingDistance(double distance) const;

    std::optional<PointerData> m_current;
};

}  // namespace zorna
