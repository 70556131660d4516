#include "ui/scrolling/gestures/DragMeter.h"

#include <cmath>

namespace zorna {

DragLength DragMeter::Longest(const AxisPair& travel) {
    const std::size_t axis = std::abs(travel[0]) >= std::abs(travel[1]) ? 0 : 1;
    return {axis, travel[axis]};
}

std::optional<DragLength> DragMeter::Drag(const AxisPair& travel) {
    const DragLength longest = Longest(travel);
    if ((StopAfterFirstInvokation && m_isTold[longest.Axis]) || std::hypot(travel[0], travel[1]) <= IgnoreLength) {
        return {};
    }
    m_isTold[longest.Axis] = true;
    return longest;
}

}  // namespace zorna
