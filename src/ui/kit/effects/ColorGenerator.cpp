#include "ui/kit/effects/ColorGenerator.h"

#include <QColor>
#include <algorithm>

namespace zorna {
namespace {
constexpr float kHueStep = 0.7843242F;
}

Color ColorGenerator::GetNext() {
    m_hue += kHueStep;
    m_hue -= m_hue > 1 ? 1 : 0;
    const QColor next = QColor::fromHsvF(m_hue, m_saturation, m_value);
    return {next.redF(), next.greenF(), next.blueF()};
}

void ColorGenerator::Reset() {
    const QColor start = QColor::fromRgbF(m_startColor.Red, m_startColor.Green, m_startColor.Blue);
    // Grey has no hue, so the sequence begins at 0.
    m_hue = std::max(start.hsvHueF(), 0.0F);
    m_saturation = start.hsvSaturationF();
    m_value = start.valueF();
}

}  // namespace zorna
