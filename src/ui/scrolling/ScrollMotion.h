#pragma once

#include <array>
#include <optional>

#include "ui/scrolling/ScrollGlide.h"

namespace zorna {

/// How content behaves at the view's edges: it may go anywhere, be pulled past them and spring back, or never pass
/// them.
enum class MovementType { Unrestricted, Elastic, Clamped };

/// The motion of a content that is dragged, flicked, wheeled or placed by code behind a view. Positions are those of
/// the content's start in the view: 0 at the start of a list, negative further on. It knows nothing of windows and
/// clocks; the view tells it what happened and steps it once a frame.
class ScrollMotion {
public:
    struct Settings {
        std::array<bool, 2> isScrolling{true, true};
        MovementType movementType = MovementType::Elastic;
        /// Seconds in which content springs back.
        double elasticity = 0.1;
        bool inertia = true;
        /// What is left of the speed after a second.
        double decelerationRate = 0.135;
        double scrollSensitivity = 1;
    };
    Settings settings;

    /// `start` and `size` say what can be scrolled over, seen from the content's own start.
    /// A place that code has set holds meanwhile.
    void SetBounds(const AxisPair& viewSize, const AxisPair& start, const AxisPair& size);

    /// A touch stops a list that is coasting or gliding.
    void Press();
    void BeginDrag(const AxisPair& cursor);
    void Drag(const AxisPair& cursor);
    void EndDrag() { m_isDragging = false; }
    /// A turn of the wheel or a stroke on the track pad; `isOngoing` while the fingers are still there.
    void Scroll(AxisPair delta, bool isOngoing);
    void StopMovement();
    /// Carries the motion on. False when nothing moves any more.
    bool Step(double seconds);

    const AxisPair& Position() const { return m_position; }
    const AxisPair& Velocity() const { return m_velocity; }
    bool IsDragging() const { return m_isDragging; }
    /// Whether a move by `way` brings more of the content into sight.
    bool HasMore(double way, std::size_t axis) const;
    bool IsScrollingNeeded(std::size_t axis) const { return m_size[axis] > m_viewSize[axis] + 0.01; }

    /// The part of the content that is in sight, from 0 to 1.
    double HandleSize(std::size_t axis) const;

    /// Horizontally 0 is the start; vertically 1 is the top and 0 the bottom.
    AxisPair NormalizedPosition() const;
    /// Holds until `Settle`, or until something else moves the content: that may still be growing.
    void SetNormalizedPosition(double value, std::size_t axis);
    bool IsHeldAt(double value, std::size_t axis) const { return m_held[axis] == value; }
    bool IsSettling() const;
    /// The content has found its size.
    void Settle();
    /// Code or the content itself has moved the content; a drag goes on from there.
    void Shift(double distance, std::size_t axis);
    /// Goes there in so many seconds.
    void GlideTo(const AxisPair& normalizedPosition, double seconds, Easing easing);
    void StopGlide() { m_glide.reset(); }
    bool IsGliding() const { return m_glide.has_value(); }

private:
    void StepGlide(double seconds);
    double PositionAt(double normalizedPosition, std::size_t axis) const;
    /// What brings the content back inside the edges from a position.
    double Offset(double position, std::size_t axis) const;
    void Place(const AxisPair& position);
    /// One step of the spring towards `target`; gives the new position.
    double Spring(double position, double target, double& speed, double seconds) const;

    AxisPair m_viewSize{};
    AxisPair m_start{};
    AxisPair m_size{};
    AxisPair m_position{};
    AxisPair m_previous{};
    AxisPair m_velocity{};
    std::optional<ScrollGlide> m_glide;
    /// Normalized places that code has set.
    std::array<std::optional<double>, 2> m_held;
    AxisPair m_dragCursor{};
    AxisPair m_dragPosition{};
    bool m_isDragging = false;
    bool m_isWheeling = false;
};

/// How far content follows a pull past the edge: ever less, and never a whole view.
double RubberDelta(double overStretching, double viewSize);

}  // namespace zorna
