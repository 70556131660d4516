#include "ui/scrolling/gestures/FlingRecognizer.h"

#include <cmath>

#include "ui/scrolling/SwipeDirection.h"

namespace zorna {

void FlingRecognizer::BeginDrag(int pointer, const AxisPair& position) {
    m_current = {pointer, position, Clock::Current().UtcNow()};
}

std::vector<SwipeDirection> FlingRecognizer::EndDrag(int pointer, const AxisPair& position) {
    const auto begun = std::exchange(m_current, {});
    if (!begun || begun->Id != pointer || Clock::Current().UtcNow() - begun->Time > Time) {
        return {};
    }
    std::vector<SwipeDirection> directions;
    if (const double way = position[0] - begun->Position[0]; IsInFlingDistance(way)) {
        directions.push_back(way < 0 ? SwipeDirection::Left : SwipeDirection::Right);
    }
    if (const double way = position[1] - begun->Position[1]; IsInFlingDistance(way)) {
        directions.push_back(way < 0 ? SwipeDirection::Up : SwipeDirection::Down);
    }
    return directions;
}

bool FlingRecognizer::IsInFlingDistance(double distance) const {
    return std::abs(distance) >= MinDistance && std::abs(distance) <= MaxDistance;
}

}  // namespace zorna
