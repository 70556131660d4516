#include "ui/scrolling/ScrollMotion.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace zorna {
namespace {

constexpr double kEdgeTolerance = 0.001;
constexpr double kSlowest = 1;
constexpr double kPlaceTolerance = 0.01;
constexpr double kUnseen = 0.25;
constexpr double kRubber = 0.55;

}  // namespace

double RubberDelta(double overStretching, double viewSize) {
    const double pulled = (1 - 1 / (std::abs(overStretching) * kRubber / viewSize + 1)) * viewSize;
    return overStretching < 0 ? -pulled : pulled;
}

void ScrollMotion::SetBounds(const AxisPair& viewSize, const AxisPair& start, const AxisPair& size) {
    const AxisPair ways{Offset(m_position[0], 0), Offset(m_position[1], 1)};
    m_viewSize = viewSize;
    m_start = start;
    const AxisPair sizes = std::exchange(m_size, size);
    for (std::size_t axis = 0; axis < 2; ++axis) {
        // What springs back does not coast on when the content grows under it, unless there was nothing to scroll: a
        // list that is emptied and filled anew goes on to its start.
        if (sizes[axis] > viewSize[axis] && ways[axis] * m_velocity[axis] > 0 && Offset(m_position[axis], axis) == 0) {
            m_velocity[axis] = 0;
        }
        if (m_held[axis]) {
            m_position[axis] = PositionAt(*m_held[axis], axis);
        }
    }
}

void ScrollMotion::Settle() {
    for (std::size_t axis = 0; axis < 2; ++axis) {
        if (IsScrollingNeeded(axis)) {
            m_held[axis].reset();
        }
    }
}

bool ScrollMotion::IsSettling() const {
    return (m_held[0] && IsScrollingNeeded(0)) || (m_held[1] && IsScrollingNeeded(1));
}

void ScrollMotion::Shift(double distance, std::size_t axis) {
    if (Offset(m_position[axis], axis) * m_velocity[axis] > 0) {
        // What springs back does not coast on from another place.
        m_velocity[axis] = 0;
    }
    m_position[axis] += distance;
    m_previous[axis] += distance;
    m_dragPosition[axis] += distance;
}

void ScrollMotion::LimitPull(double most, std::size_t axis) {
    const double offset = Offset(m_position[axis], axis);
    if (std::abs(offset) > most) {
        // A finger that turns back still has all of its way before it.
        m_position[axis] += offset - std::copysign(most, offset);
    }
}

double ScrollMotion::Offset(double position, std::size_t axis) const {
    if (settings.movementType == MovementType::Unrestricted || !settings.isScrolling[axis]) {
        return 0;
    }
    // A content smaller than the view behaves as one that just fills it.
    const double start = position + m_start[axis];
    const double end = start + std::max(m_size[axis], m_viewSize[axis]);
    if (start > kEdgeTolerance) {
        return -start;
    }
    return m_viewSize[axis] - end > kEdgeTolerance ? m_viewSize[axis] - end : 0;
}

void ScrollMotion::Place(const AxisPair& position) {
    for (std::size_t axis = 0; axis < 2; ++axis) {
        if (settings.isScrolling[axis]) {
            m_position[axis] = position[axis];
        }
    }
}

void ScrollMotion::Press() {
    StopMovement();
    m_held = {};
}

void ScrollMotion::StopMovement() {
    m_velocity = {};
    m_glide.reset();
}

void ScrollMotion::BeginDrag(const AxisPair& cursor) {
    m_glide.reset();
    m_held = {};
    m_dragCursor = cursor;
    m_dragPosition = m_position;
    m_isDragging = true;
}

void ScrollMotion::Drag(const AxisPair& cursor) {
    if (!m_isDragging) {
        return;
    }
    AxisPair position;
    for (std::size_t axis = 0; axis < 2; ++axis) {
        position[axis] = m_dragPosition[axis] + cursor[axis] - m_dragCursor[axis];
        const double offset = Offset(position[axis], axis);
        position[axis] += offset;
        if (settings.movementType == MovementType::Elastic && offset != 0) {
            position[axis] -= RubberDelta(offset, m_viewSize[axis]);
        }
    }
    Place(position);
}

bool ScrollMotion::HasMore(double way, std::size_t axis) const {
    const double before = -(m_position[axis] + m_start[axis]);
    const double behind = m_size[axis] - m_viewSize[axis] - before;
    return (way > 0 ? before : behind) > kPlaceTolerance;
}

void ScrollMotion::Scroll(AxisPair delta, bool isOngoing) {
    m_glide.reset();
    m_held = {};
    // A list that scrolls on one axis only takes the stronger of the two strokes.
    for (std::size_t axis = 0; axis < 2; ++axis) {
        const std::size_t other = 1 - axis;
        if (settings.isScrolling[axis] && !settings.isScrolling[other]) {
            delta[axis] = std::abs(delta[other]) > std::abs(delta[axis]) ? delta[other] : delta[axis];
            delta[other] = 0;
        }
    }
    m_isWheeling = m_isWheeling || isOngoing;
    AxisPair position;
    for (std::size_t axis = 0; axis < 2; ++axis) {
        position[axis] = m_position[axis] + delta[axis] * settings.scrollSensitivity;
        position[axis] += settings.movementType == MovementType::Clamped ? Offset(position[axis], axis) : 0;
    }
    Place(position);
}

double ScrollMotion::Spring(double position, double target, double& speed, double seconds) const {
    const double smoothTime = std::max(0.0001, settings.elasticity * (m_isWheeling ? 3 : 1));
    const double omega = 2 / smoothTime;
    const double x = omega * seconds;
    const double decay = 1 / (1 + x + 0.48 * x * x + 0.235 * x * x * x);
    const double distance = position - target;
    const double step = (speed + omega * distance) * seconds;
    speed = (speed - omega * step) * decay;
    const double sprung = target + (distance + step) * decay;
    if ((target > position) == (sprung > target)) {
        speed = 0;
        return target;
    }
    return sprung;
}

bool ScrollMotion::Step(double seconds) {
    if (seconds <= 0) {
        return true;
    }
    StepGlide(seconds);
    AxisPair position = m_position;
    for (std::size_t axis = 0; axis < 2; ++axis) {
        double& speed = m_velocity[axis];
        if (m_isDragging) {
            if (settings.inertia) {
                const double dragged = (m_position[axis] - m_previous[axis]) / seconds;
                speed += (dragged - speed) * std::clamp(seconds * 10, 0.0, 1.0);
            }
            continue;
        }
        const double offset = Offset(position[axis], axis);
        if (settings.movementType == MovementType::Elastic && offset != 0) {
            const double edge = position[axis] + offset;
            position[axis] = Spring(position[axis], edge, speed, seconds);
            if (std::abs(speed) < kSlowest) {
                speed = 0;
                // The spring would draw more than a second for a way that nobody sees.
                position[axis] = std::abs(position[axis] - edge) < kUnseen ? edge : position[axis];
            }
        } else if (settings.inertia) {
            speed *= std::pow(settings.decelerationRate, seconds);
            speed = std::abs(speed) < kSlowest ? 0 : speed;
            position[axis] += speed * seconds;
        } else {
            speed = 0;
        }
        position[axis] += settings.movementType == MovementType::Clamped ? Offset(position[axis], axis) : 0;
    }
    Place(position);
    m_isWheeling = false;
    const bool hasMoved = m_position != m_previous;
    m_previous = m_position;
    return m_isDragging || m_glide || hasMoved || m_velocity != AxisPair{};
}

double ScrollMotion::HandleSize(std::size_t axis) const {
    const double seen = m_viewSize[axis] - std::abs(Offset(m_position[axis], axis));
    return m_size[axis] > 0 ? std::clamp(seen / m_size[axis], 0.0, 1.0) : 1;
}

AxisPair ScrollMotion::NormalizedPosition() const {
    AxisPair normalized{};
    for (std::size_t axis = 0; axis < 2; ++axis) {
        const double hidden = m_size[axis] - m_viewSize[axis];
        const double before = -(m_position[axis] + m_start[axis]);
        const bool fits = hidden <= 1e-6 * std::max(m_size[axis], m_viewSize[axis]);
        if (axis == 0) {
            normalized[axis] = fits ? (before > 0 ? 1 : 0) : before / hidden;
        } else {
            // Downwards, normalized positions are counted from the bottom.
            normalized[axis] = fits ? (before < 0 ? 1 : 0) : 1 - before / hidden;
        }
    }
    return normalized;
}

double ScrollMotion::PositionAt(double normalizedPosition, std::size_t axis) const {
    const double hidden = std::max(0.0, m_size[axis] - m_viewSize[axis]);
    const double before = hidden * (axis == 0 ? normalizedPosition : 1 - normalizedPosition);
    return -before - m_start[axis];
}

void ScrollMotion::SetNormalizedPosition(double value, std::size_t axis) {
    m_held[axis] = value;
    const double position = PositionAt(value, axis);
    if (std::abs(position - m_position[axis]) > kPlaceTolerance) {
        m_position[axis] = position;
        m_velocity[axis] = 0;
    }
}

void ScrollMotion::GlideTo(const AxisPair& normalizedPosition, double seconds, Easing easing) {
    StopMovement();
    m_held = {};
    m_glide.emplace(NormalizedPosition(), normalizedPosition, seconds, easing);
}

void ScrollMotion::StepGlide(double seconds) {
    if (!m_glide) {
        return;
    }
    const AxisPair place = m_glide->Step(seconds);
    for (std::size_t axis = 0; axis < 2; ++axis) {
        if (settings.isScrolling[axis]) {
            m_position[axis] = PositionAt(place[axis], axis);
        }
    }
    if (m_glide->IsOver()) {
        m_glide.reset();
        if (settings.isScrolling[1] && place[1] == 0) {
            m_held[1] = 0;
        }
    }
}

}  // namespace zorna
