#include "ui/kit/buttons/Pressable.h"

namespace zorna {

Pressable::Pressable(QQuickItem* parent)
    : Component(parent) {
    setAcceptedMouseButtons(Qt::LeftButton);
    setActiveFocusOnTab(true);
}

void Pressable::SetInteractable(bool isInteractable) {
    if (m_isInteractable == isInteractable) {
        return;
    }
    m_isInteractable = isInteractable;
    SetPressed(false);
    emit InteractableChanged();
}

void Pressable::Click() {
    if (!m_isInteractable || !isVisible()) {
        return;
    }
    OnButtonClicked();
    emit Clicked();
    m_clicks.OnNext({});
}

void Pressable::mousePressEvent(QMouseEvent*) { SetPressed(m_isInteractable); }

void Pressable::mouseMoveEvent(QMouseEvent* event) { SetPressed(m_isInteractable && contains(event->position())); }

void Pressable::mouseReleaseEvent(QMouseEvent*) {
    const bool isClick = m_isPressed;
    SetPressed(false);
    if (isClick) {
        Click();
    }
}

void Pressable::keyPressEvent(QKeyEvent* event) {
    const bool isPress =
        event->key() == Qt::Key_Space || event->key() == Qt::Key_Return || event->key() == Qt::Key_Enter;
    event->setAccepted(isPress);
    if (isPress && !event->isAutoRepeat()) {
        Click();
    }
}

void Pressable::SetPressed(bool isPressed) {
    if (m_isPressed != isPressed) {
        m_isPressed = isPressed;
        emit PressedChanged();
    }
}

}  // namespace zorna

#include "moc_Pressable.cpp"
