#include "ui/paging/SlideShow.h"

#include <algorithm>

#include "core/time/Clock.h"
#include "ui/motion/LessMotion.h"
#include "ui/scrolling/ScrollRectExtensions.h"

namespace zorna {
namespace {

Milliseconds ToMilliseconds(double seconds) { return Milliseconds(std::llround(seconds * 1000)); }

}  // namespace

SlideShow::SlideShow(QQuickItem* parent)
    : BoundedScrollRect(parent) {
    SetHorizontal(true);
    SetVertical(false);
}

void SlideShow::OnCreated() {
    BoundedScrollRect::OnCreated();
    for (QQuickItem* slide : Content()->childItems()) {
        Add(*slide);
    }
}

void SlideShow::OnEnabled() {
    BoundedScrollRect::OnEnabled();
    StartSlideshow();
}

void SlideShow::OnDisabled() {
    m_steps.Dispose();
    BoundedScrollRect::OnDisabled();
}

void SlideShow::Add(QQuickItem& slide) {
    slide.setParentItem(Content());
    m_slides.push_back(&slide);
    Arrange();
}

void SlideShow::Clear() {
    for (QQuickItem* slide : std::exchange(m_slides, {})) {
        slide->setParentItem(nullptr);
        slide->deleteLater();
    }
    m_index = 0;
    m_isOnWayBack = true;
    Arrange();
}

void SlideShow::SetDelay(double seconds) {
    m_delaySeconds = seconds;
    StartSlideshow();
}

void SlideShow::StartSlideshow() {
    if (IsEnabledInHierarchy()) {
        m_steps =
            Timer(ToMilliseconds(m_delaySeconds), ToMilliseconds(m_intervalSeconds)).Subscribe([this](std::int64_t) {
                Next();
            });
    }
}

void SlideShow::Next() {
    if (const QQuickItem* slide = GetNextItem()) {
        const double seconds = WantsLessMotion(*this) ? 0 : m_transitionSpeedSeconds;
        ScrollRectExtensions::FocusOnItem(*this, *slide, ToMilliseconds(seconds));
    }
}

QQuickItem* SlideShow::GetNextItem() {
    const std::size_t count = m_slides.size();
    if (count < 2) {
        return count == 0 ? nullptr : m_slides.front();
    }
    switch (m_repeat) {
        case None:
            return m_index < count ? m_slides[m_index++] : nullptr;
        case BackToStart:
            return m_slides[m_index++ % count];
        case Continuous:
            // The slide that has been left moves to the end, so that the one in sight is the first.
            if (m_index++ > 0) {
                std::ranges::rotate(m_slides, m_slides.begin() + 1);
                Arrange();
                SetNormalizedPosition(0, 0);
            }
            return m_slides[1];
        case PingPong:
            break;
    }
    if (m_index == 0 || m_index + 1 >= count) {
        m_isOnWayBack = !m_isOnWayBack;
    }
    QQuickItem* const slide = m_slides[m_index];
    m_index = m_isOnWayBack ? m_index - 1 : m_index + 1;
    return slide;
}

void SlideShow::Arrange() {
    double left = 0;
    for (QQuickItem* slide : m_slides) {
        slide->setPosition({left, 0});
        slide->setSize(size());
        left += width();
    }
    Content()->setSize({left, height()});
}

void SlideShow::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) {
    BoundedScrollRect::geometryChange(newGeometry, oldGeometry);
    if (Content() != nullptr) {
        Arrange();
    }
}

}  // namespace zorna

#include "moc_SlideShow.cpp"
