#pragma once

#include "ui/scrolling/AxisPair.h"

namespace zorna {

enum class Easing { Linear, OutQuadratic, OutCubic, OutExponential };

/// The way from one place of a list to another, as normalized positions.
class ScrollGlide {
public:
    ScrollGlide(const AxisPair& from, const AxisPair& to, double seconds, Easing easing)
        : m_from(from)
        , m_to(to)
        , m_seconds(seconds)
        , m_easing(easing) {}

    /// The place that the glide has reached after some more time; in the end exactly its goal.
    AxisPair Step(double seconds);
    bool IsOver() const { return m_time >= m_seconds; }

private:
    AxisPair m_from;
    AxisPair m_to;
    double m_seconds;
    double m_time = 0;
    Easing m_easing;
};

}  // namespace zorna
