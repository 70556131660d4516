#include "ui/motion/CameraShake.h"

#include <QRandomGenerator>
#include <QtMath>

#include "ui/motion/LessMotion.h"

namespace zorna {

CameraShake::CameraShake(QQuickItem* parent)
    : Component(parent) {
    m_time.setStartValue(0.0);
    m_time.setEndValue(1.0);
    connect(&m_time, &QVariantAnimation::valueChanged, this, &CameraShake::Move);
    connect(&m_time, &QVariantAnimation::finished, this, &CameraShake::Rest);
}

void CameraShake::Shake(double duration, double amount) {
    m_time.stop();
    if (duration <= 0 || !IsEnabledInHierarchy() || WantsLessMotion(*this)) {
        Rest();
        return;
    }
    m_amount = amount;
    m_time.setDuration(qRound(duration * 1000));
    m_time.start();
}

void CameraShake::Move() {
    auto* random = QRandomGenerator::global();
    const double angle = random->bounded(2 * M_PI);
    const double distance = m_amount * std::sqrt(random->bounded(1.0));
    SetOffset({distance * std::cos(angle), distance * std::sin(angle)});
}

void CameraShake::Rest() {
    m_time.stop();
    SetOffset({});
}

void CameraShake::SetOffset(QPointF offset) {
    if (m_offset != offset) {
        m_offset = offset;
        emit OffsetChanged();
    }
}

}  // namespace zorna

#include "moc_CameraShake.cpp"
