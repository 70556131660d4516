#include "ui/frame/menu/radial/LongPressButton.h"

#include "core/time/Clock.h"

namespace zorna {

void LongPressButton::mousePressEvent(QMouseEvent* event) {
    m_isLongPress = false;
    Pressable::mousePressEvent(event);
    if (IsMeant()) {
        const auto time = std::chrono::duration<double>(m_holdTime);
        m_holding = Timer(std::chrono::duration_cast<Milliseconds>(time)).Subscribe([this](std::int64_t) { Hold(); });
    }
}

void LongPressButton::Hold() {
    m_isLongPress = true;
    // The finger chooses an entry from now on, so no scrolling view around may take it over.
    setKeepMouseGrab(true);
    if (IsInteractable()) {
        OnLongPress();
    } else {
        OnNonInteractableLongPress();
    }
}

void LongPressButton::mouseMoveEvent(QMouseEvent* event) {
    if (!contains(event->position())) {
        m_holding.Dispose();
    }
    OnSlide(event->scenePosition());
    Pressable::mouseMoveEvent(event);
}

void LongPressButton::mouseReleaseEvent(QMouseEvent* event) {
    m_holding.Dispose();
    setKeepMouseGrab(false);
    const bool wasLongPress = std::exchange(m_isLongPress, false);
    OnButtonReleased(event->scenePosition());
    if (wasLongPress) {
        Pressable::mouseUngrabEvent();
    } else {
        Pressable::mouseReleaseEvent(event);
    }
}

void LongPressButton::mouseUngrabEvent() {
    m_holding.Dispose();
    setKeepMouseGrab(false);
    m_isLongPress = false;
    Pressable::mouseUngrabEvent();
}

}  // namespace zorna

#include "moc_LongPressButton.cpp"
