#include "ui/scrolling/ScrollGlide.h"

#include <cmath>

namespace zorna {
namespace {

double Ease(double t, Easing easing) {
    switch (easing) {
        case Easing::OutQuadratic:
            return 1 - (1 - t) * (1 - t);
        case Easing::OutCubic:
            return 1 - (1 - t) * (1 - t) * (1 - t);
        case Easing::OutExponential:
            return 1 - std::exp2(-10 * t);
        case Easing::Linear:
            break;
    }
    return t;
}

}  // namespace

AxisPair ScrollGlide::Step(double seconds) {
    m_time += seconds;
    if (IsOver()) {
        return m_to;
    }
    const double way = Ease(m_time / m_seconds, m_easing);
    return {std::lerp(m_from[0], m_to[0], way), std::lerp(m_from[1], m_to[1], way)};
}

}  // namespace zorna
