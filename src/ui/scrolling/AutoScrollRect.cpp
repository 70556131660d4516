#include "ui/scrolling/AutoScrollRect.h"

#include "core/time/Clock.h"
#include "core/time/FrameLoop.h"

namespace zorna {

AutoScrollRect::AutoScrollRect(QQuickItem* parent)
    : BoundedScrollRect(parent) {
    setFiltersChildMouseEvents(false);
    setAcceptedMouseButtons(Qt::NoButton);
}

void AutoScrollRect::OnEnabled() {
    BoundedScrollRect::OnEnabled();
    // The text has its size only at the end of the frame.
    m_cycle = EndOfFrame().Subscribe([this](std::int64_t) {
        if (IsWider() || IsLonger()) {
            StartTextScroll();
        }
    });
}

void AutoScrollRect::OnDisabled() {
    StopTextScroll();
    BoundedScrollRect::OnDisabled();
}

void AutoScrollRect::StartTextScroll() {
    // The start of the text is 0 sideways, and 1 downwards.
    SetNormalizedPosition(IsHorizontal() ? 0 : 1, IsHorizontal() ? 0 : 1);
    m_cycle = AfterDelay(&AutoScrollRect::Glide);
}

Subscription AutoScrollRect::AfterDelay(void (AutoScrollRect::*next)()) {
    const Milliseconds delay(std::llround(m_delay * 1000));
    return Timer(delay).Subscribe([this, next](std::int64_t) { (this->*next)(); });
}

void AutoScrollRect::StopTextScroll() {
    m_cycle.Dispose();
    StopMovement();
}

void AutoScrollRect::Glide() {
    const QSizeF length = GetBounds().size();
    const double seconds = (IsHorizontal() ? length.width() : length.height()) / m_speed;
    m_cycle = GlideTo({1, 0}, seconds, Easing::Linear).Subscribe([this](Unit) {
        m_cycle = AfterDelay(&AutoScrollRect::StartTextScroll);
    });
}

}  // namespace zorna

#include "moc_AutoScrollRect.cpp"
