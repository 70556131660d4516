#include "ui/motion/ColorTween.h"

#include <QEasingCurve>

#include "ui/motion/LessMotion.h"

namespace zorna {

ColorTween::ColorTween(QQuickItem* parent)
    : Component(parent) {
    // Up to 1 the colour goes to the second one, up to 2 it comes back.
    m_way.setStartValue(0.0);
    m_way.setEndValue(2.0);
    m_way.setLoopCount(-1);
    connect(&m_way, &QVariantAnimation::valueChanged, this, &ColorTween::ColorChanged);
    connect(&m_way, &QVariantAnimation::stateChanged, this, &ColorTween::RunningChanged);
}

QColor ColorTween::CurrentColor() const {
    static const QEasingCurve easing(QEasingCurve::OutCubic);
    const double way = m_way.currentValue().toDouble();
    const auto share = static_cast<float>(easing.valueForProgress(way > 1 ? 2 - way : way));
    const auto between = [share](float first, float second) { return first + (second - first) * share; };
    return QColor::fromRgbF(between(m_color1.redF(), m_color2.redF()), between(m_color1.greenF(), m_color2.greenF()),
        between(m_color1.blueF(), m_color2.blueF()), between(m_color1.alphaF(), m_color2.alphaF()));
}

void ColorTween::StartColorTween() {
    StopColorTween();
    if (m_duration > 0 && !WantsLessMotion(*this)) {
        m_way.setDuration(qRound(m_duration * 2000));
        m_way.start();
    }
}

void ColorTween::OnEnabled() {
    if (m_startsWhenEnabled) {
        StartColorTween();
    }
}

}  // namespace zorna

#include "moc_ColorTween.cpp"
