#pragma once

#include <array>
#include <optional>

#include "ui/scrolling/ScrollGlide.h"

namespace zorna {

/// How content behaves at the view's edges: it may go anywhere, be pulled past them and spring back, or never pass
/// them.
enum class MovementType { Unrestricted, Elastic, Clamped };

/// The motion of a content that is dragged, flicked, wheeled or placed by code behind a view. Positions are those of
/// the content's start in the view: 0 at the start of a list, negative further on. This class knows nothing of windows
/// and clocks; the view tells it what happened and steps it once a frame.
class ScrollMotion {
public:
    struct Settings {
        std::array<bool, 2> isScrolling{false, true};
        MovementType movementType = MovementType::Elastic;
        /// The seconds in which content springs back.
        double elasticity = 0.1;
        bool inertia = true;
        /// The part of the speed that is left after a second.
        double decelerationRate = 0.135;
        double scrollSensitivity = 1;
    };
    Settings settings;

    /// Sets what can be scrolled over, as `start` and `size`, seen from the content's own start. A place that code has
    /// set is kept.
    void SetBounds(const AxisPair& viewSize, const AxisPair& start, const AxisPair& size);

    /// Tells of a touch, which stops a list that is coasting or gliding.
    void Press();
    void BeginDrag(const AxisPair& cursor);
    void Drag(const AxisPair& cursor);
    void EndDrag() { m_isDragging = false; }
    /// Tells of a turn of the wheel or a stroke on the track pad; `isOngoing` while the fingers are still there.
    void Scroll(AxisPair delta, bool isOngoing);
    void StopMovement();
    /// Carries the motion on; false when nothing moves any more.
    bool Step(double seconds);

    const AxisPair& Position() const { return m_position; }
    const AxisPair& Velocity() const { return m_velocity; }
    bool IsDragging() const { return m_isDragging; }
    /// Whether a move by `way` brings more of the content into sight.
    bool HasMore(double way, std::size_t axis) const;
    bool IsScrollingNeeded(std::size_t axis) const { return m_size[axis] > m_viewSize[axis] + 0.01; }

    /// The part of the content that is in sight, from 0 to 1.
    double HandleSize(std::size_t axis) const;

    /// The position as parts of the way: horizontally 0 is the start; vertically 1 is the top and 0 the bottom.
    AxisPair NormalizedPosition() const;
    /// Puts the content to this place, and holds it there while the content may still be growing: until `Settle`, or
    /// until something else moves it.
    void SetNormalizedPosition(double value, std::size_t axis);
    bool IsHeldAt(double value, std::size_t axis) const { return m_held[axis] == value; }
    bool IsSettling() const;
    /// Tells that the content has found its size.
    void Settle();
    /// Tells that code or the content itself has moved the content. A drag goes on from there.
    void Shift(double distance, std::size_t axis);
    /// Brings content that is further past an edge than `most` back to there.
    void LimitPull(double most, std::size_t axis);
    /// Glides to this place in so many seconds.
    void GlideTo(const AxisPair& normalizedPosition, double seconds, Easing easing);
    void StopGlide() { m_glide.reset(); }
    bool IsGliding() const { return m_glide.has_value(); }

private:
    void StepGlide(double seconds);
    double PositionAt(double normalizedPosition, std::size_t axis) const;
    /// How far the content has to move from a position to be inside the edges again.
    double Offset(double position, std::size_t axis) const;
    void Place(const AxisPair& position);
    /// Makes one step of the spring towards `target`, and returns the new position.
    double Spring(double position, double target, double& speed, double seconds) const;

    AxisPair m_viewSize{};
    AxisPair m_start{};
    AxisPair m_size{};
    AxisPair m_position{};
    AxisPair m_previous{};
    AxisPair m_velocity{};
    std::optional<ScrollGlide> m_glide;
    /// The normalized places at which code holds the content.
    std::array<std::optional<double>, 2> m_held;
    AxisPair m_dragCursor{};
    AxisPair m_dragPosition{};
    bool m_isDragging = false;
    bool m_isWheeling = false;
};

/// How far content follows a pull past the edge: less and less, and never a whole view.
double RubberDelta(double overStretching, double viewSize);

}  // namespace zorna
