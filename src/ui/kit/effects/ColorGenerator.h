#pragma once

#include "core/values/Color.h"

namespace zorna {

/// An endless sequence of colours that are easy to tell apart and equally strong.
class ColorGenerator {
public:
    explicit ColorGenerator(const Color& startColor)
        : m_startColor(startColor) {
        Reset();
    }

    /// The next colour. The first one is not the start colour.
    Color GetNext();
    void Reset();

private:
    Color m_startColor;
    float m_hue = 0;
    float m_saturation = 0;
    float m_value = 0;
};

}  // namespace zorna
