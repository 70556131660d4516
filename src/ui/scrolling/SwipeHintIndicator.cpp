#include "ui/scrolling/SwipeHintIndicator.h"

#include "core/storage/IPreferences.h"

namespace zorna {

SwipeHintIndicator::SwipeHintIndicator(QQuickItem* parent)
    : Component(parent) {
    setAcceptedMouseButtons(Qt::LeftButton);
}

void SwipeHintIndicator::Show(const std::string& key, SwipeDirection swipeDirection, std::int64_t timesToShow) {
    if (key.empty()) {
        return;
    }
    const auto timesShown = m_preferences->Get<std::int64_t>(key);
    if (timesShown >= timesToShow) {
        // A hint that is still up from the last time goes as well.
        Hide();
        return;
    }
    m_swipeHintKey = key;
    m_timesToShow = timesToShow;
    setVisible(true);
    m_horizontalGuidance->ShowGuidanceIndicator(swipeDirection);
    m_preferences->Set(key, timesShown + 1);
}

void SwipeHintIndicator::Hide() {
    setVisible(false);
    m_horizontalGuidance->HideGuidance();
    m_swipeHintKey.clear();
}

void SwipeHintIndicator::Learned() {
    if (!m_swipeHintKey.empty()) {
        m_preferences->Set(m_swipeHintKey, m_timesToShow);
        Hide();
    }
}

void SwipeHintIndicator::mousePressEvent(QMouseEvent* event) {
    // The touch may be the beginning of the swipe itself, so it goes on to the list.
    event->ignore();
    if (m_hideOnPointerDown && m_preferences->Get<std::int64_t>(m_swipeHintKey) != m_timesToShow) {
        Learned();
    }
}

}  // namespace zorna

#include "moc_SwipeHintIndicator.cpp"
