#pragma once

#include "ui/scrolling/BoundedScrollRect.h"

namespace zorna {

class PageLoader;

/// Moves a row of pages with the finger and comes to rest on one of them: the next when the finger went far enough.
class PageSwiper : public BoundedScrollRect {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::PageLoader* pages READ Pages WRITE SetPages)
    Q_PROPERTY(int pageCount READ PageCount NOTIFY PagesChanged)
    Q_PROPERTY(int currentIndex READ CurrentIndex NOTIFY SwipeCompleted)
    /// The part of a page's width that the finger has to go for the next page to come.
    Q_PROPERTY(double percentThreshold MEMBER m_percentThreshold)
    /// Seconds in which the row settles.
    Q_PROPERTY(double easing MEMBER m_easing)
    /// The seconds after which the next page comes by itself; 0 when none does.
    Q_PROPERTY(double autoPlay MEMBER m_autoPlay NOTIFY AutoPlayChanged)
    /// Whether a drag stops pages from coming by themselves for good.
    Q_PROPERTY(bool endAutoPlayOnDrag MEMBER m_endAutoPlayOnDrag)

public:
    explicit PageSwiper(QQuickItem* parent = nullptr);

    PageLoader* Pages() const { return m_pages; }
    int PageCount() const;
    int CurrentIndex() const { return m_currentIndex; }
    bool CanSwipeLeft() const { return m_currentIndex < PageCount() - 1; }
    bool CanSwipeRight() const { return m_currentIndex > 0; }
    Q_INVOKABLE void MoveToPage(int newPageIndex);
    /// Moves to the next page, and from the last one to the first.
    Q_INVOKABLE void MoveToNextPage();
    using BoundedScrollRect::GlideTo;
    /// Moves the row and brings it to rest on a page, whoever asks for it.
    Observable<Unit> GlideTo(const QPointF& normalizedPosition, double seconds, Easing easing) override;
    /// Moves back to the first page at once.
    void ResetPageSwiper();

signals:
    void PagesChanged();
    void SwipeCompleted();
    void AutoPlayChanged();

protected:
    void OnEnabled() override;
    void OnBeginDrag(const QPointF& cursor) override;
    void OnEndDrag() override;
    void OnDisabled() override;
    bool IsScrolledThrough() const override { return false; }
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;

private:
    void SetPages(PageLoader* pages);
    double PlaceOf(int page) const;
    void ToggleAutoPlay();
    void Settle();
    void Glide();
    void Jump();

    PageLoader* m_pages = nullptr;
    int m_currentIndex = 0;
    /// The place of the row when the finger took it.
    double m_dragStart = 0;
    double m_percentThreshold = 0.2;
    double m_easing = 0.5;
    double m_autoPlay = 0;
    bool m_endAutoPlayOnDrag = true;
    Subscription m_turning;
};

}  // namespace zorna
