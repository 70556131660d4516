#include "ui/scrolling/gestures/Holdable.h"

namespace zorna {

Holdable::Holdable(QQuickItem* parent)
    : Pressable(parent)
    , m_holding(this)
    , m_holds(m_holding.OnLongPress().Subscribe([this](Unit) { Hold(); })) {}

/// Tells that the button is held. A press that has become a drag does not count.
void Holdable::Hold() {
    if (IsPressed()) {
        OnHeld();
        emit held();
    }
}

void Holdable::mouseReleaseEvent(QMouseEvent* event) {
    if (m_holding.WasLongPressInvoked()) {
        mouseUngrabEvent();
    } else {
        Pressable::mouseReleaseEvent(event);
    }
}

void Holdable::keyPressEvent(QKeyEvent* event) {
    if (event->key() == Qt::Key_Menu && IsInteractable()) {
        OnHeld();
        emit held();
    } else {
        Pressable::keyPressEvent(event);
    }
}

}  // namespace zorna

#include "moc_Holdable.cpp"
