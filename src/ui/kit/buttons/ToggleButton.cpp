#include "ui/kit/buttons/ToggleButton.h"

#include <cmath>

namespace zorna {

using enum ToggleButtonState;

ToggleButton::ToggleButton(QQuickItem* parent)
    : Pressable(parent) {
    m_move.setStartValue(0.0);
    m_move.setEndValue(0.0);
    m_move.setEasingCurve(QEasingCurve::InOutQuad);
    connect(&m_move, &QVariantAnimation::valueChanged, this, &ToggleButton::KnobMoved);
    connect(&m_move, &QVariantAnimation::finished, this, &ToggleButton::Arrive);
}

void ToggleButton::OnCreated() {
    IsActive.Subscribe([this](bool isActive) { UpdateState(isActive); }).AddTo(m_lifetime);
}

void ToggleButton::OnButtonClicked() {
    if (m_currentState != Updating) {
        m_target = m_currentState == Active ? Inactive : Active;
        SetState(Updating);
        MoveToTarget(true);
    }
}

void ToggleButton::mousePressEvent(QMouseEvent* event) {
    m_pressedAt = event->position();
    Pressable::mousePressEvent(event);
}

void ToggleButton::mouseMoveEvent(QMouseEvent* event) {
    const bool wasTap = IsMeant();
    Pressable::mouseMoveEvent(event);
    const QPointF way = event->position() - m_pressedAt;
    if (wasTap && !IsMeant() && std::abs(way.x()) > std::abs(way.y()) && (way.x() > 0) != IsGoingOn()) {
        Click();
    }
}

void ToggleButton::UpdateState(ToggleButtonState newState, bool notify) {
    if (m_currentState != Updating && m_currentState != newState) {
        m_target = newState;
        SetState(newState);
        MoveToTarget(notify);
    }
}

void ToggleButton::SetState(ToggleButtonState state) {
    m_currentState = state;
    emit StateChanged();
    IsActive = state == Active;
}

void ToggleButton::MoveToTarget(bool notify) {
    m_move.stop();
    m_notifies = notify;
    m_move.setStartValue(KnobPosition());
    m_move.setEndValue(IsGoingOn() ? 1.0 : 0.0);
    m_move.setDuration(IsEnabledInHierarchy() ? m_moveDuration : 0);
    m_move.start();
}

void ToggleButton::Arrive() {
    SetState(m_target);
    if (m_notifies) {
        m_stateChanges.OnNext(m_target);
    }
}

}  // namespace zorna

#include "moc_ToggleButton.cpp"
