#include "ui/paging/PageSwiper.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "core/time/Clock.h"
#include "ui/motion/LessMotion.h"
#include "ui/paging/PageLoader.h"

namespace zorna {

PageSwiper::PageSwiper(QQuickItem* parent)
    : BoundedScrollRect(parent) {
    SetHorizontal(true);
    SetVertical(false);
    connect(this, &PageSwiper::AutoPlayChanged, this, &PageSwiper::ToggleAutoPlay);
    connect(this, &PageSwiper::Released, this, &PageSwiper::Settle);
}

int PageSwiper::PageCount() const { return m_pages != nullptr ? m_pages->PageCount() : 0; }

void PageSwiper::SetPages(PageLoader* pages) {
    m_pages = pages;
    SetContent(pages);
    connect(pages, &PageLoader::PagesChanged, this, [this] {
        if (m_currentIndex >= PageCount()) {
            ResetPageSwiper();
        }
        emit PagesChanged();
    });
}

double PageSwiper::PlaceOf(int page) const {
    return PageCount() > 1 ? static_cast<double>(page) / (PageCount() - 1) : 0;
}

void PageSwiper::MoveToPage(int newPageIndex) {
    if (newPageIndex < 0 || newPageIndex >= PageCount() || newPageIndex == m_currentIndex) {
        return;
    }
    m_currentIndex = newPageIndex;
    Glide();
    emit SwipeCompleted();
}

void PageSwiper::MoveToNextPage() { MoveToPage(CanSwipeLeft() ? m_currentIndex + 1 : 0); }

void PageSwiper::ResetPageSwiper() {
    m_currentIndex = 0;
    Jump();
    emit SwipeCompleted();
}

void PageSwiper::ToggleAutoPlay() {
    m_turning.Dispose();
    if (m_autoPlay > 0 && IsEnabledInHierarchy()) {
        const Milliseconds period(std::llround(m_autoPlay * 1000));
        m_turning = Timer(period, period).Subscribe([this](std::int64_t) {
            // The row does not turn by itself while a finger drags it.
            if (!Motion().IsDragging()) {
                MoveToNextPage();
            }
        });
    }
}

void PageSwiper::OnEnabled() {
    BoundedScrollRect::OnEnabled();
    ToggleAutoPlay();
}

void PageSwiper::OnBeginDrag(const QPointF& cursor) {
    BoundedScrollRect::OnBeginDrag(cursor);
    m_dragStart = Motion().Position()[0];
    if (m_endAutoPlayOnDrag && m_autoPlay > 0) {
        m_autoPlay = 0;
        emit AutoPlayChanged();
    }
}

void PageSwiper::OnEndDrag() {
    BoundedScrollRect::OnEndDrag();
    const double part = (Motion().Position()[0] - m_dragStart) / width();
    const int next = m_currentIndex + (part <= -m_percentThreshold ? 1 : part >= m_percentThreshold ? -1 : 0);
    MoveToPage(next);
    Settle();
}

Observable<Unit> PageSwiper::GlideTo(const QPointF& normalizedPosition, double seconds, Easing easing) {
    const int page = static_cast<int>(std::lround(normalizedPosition.x() * std::max(0, PageCount() - 1)));
    const bool isOther = std::exchange(m_currentIndex, page) != page;
    auto arrival = BoundedScrollRect::GlideTo({PlaceOf(page), 0}, seconds, easing);
    if (isOther) {
        emit SwipeCompleted();
    }
    return arrival;
}

void PageSwiper::Settle() {
    if (!IsGliding()) {
        Glide();
    }
}

void PageSwiper::Glide() {
    // The speed that is left of the drag would carry the row past its place.
    StopMovement();
    GlideTo({PlaceOf(m_currentIndex), 0}, WantsLessMotion(*this) ? 0 : m_easing, Easing::OutCubic);
}

void PageSwiper::Jump() {
    SetNormalizedPosition(PlaceOf(m_currentIndex), 0);
    StopMovement();
}

void PageSwiper::OnDisabled() {
    BoundedScrollRect::OnDisabled();
    m_turning.Dispose();
    ResetPageSwiper();
}

void PageSwiper::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) {
    BoundedScrollRect::geometryChange(newGeometry, oldGeometry);
    Jump();
}

}  // namespace zorna

#include "moc_PageSwiper.cpp"
