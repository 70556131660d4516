#pragma once

#include "ui/scrolling/BoundedScrollRect.h"
#include "ui/scrolling/SnapMotion.h"

namespace zorna {

/// A scroll view that comes to rest at chosen places after a slow drag, and tells of drags and of where it has snapped.
class ExtendedScrollRect : public BoundedScrollRect {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QList<QPointF> normalizedSnaps READ GetNormalizedSnaps WRITE SetNormalizedSnaps)
    Q_PROPERTY(QPointF dragOffset READ GetDragOffset WRITE SetDragOffset)
    /// Items that together cover the area to scroll over, in place of the content's own size.
    Q_PROPERTY(QList<QQuickItem*> bounds MEMBER m_bounds)
    /// The only part of the view that can be touched, if there is one. Beside it, presses go to what stands behind the
    /// view.
    Q_CLASSINFO("Optional", "touchArea")
    Q_PROPERTY(QQuickItem* touchArea MEMBER m_touchArea)

public:
    QList<QPointF> GetNormalizedSnaps() const;
    void SetNormalizedSnaps(const QList<QPointF>& snaps);
    QPointF GetDragOffset() const { return {m_snaps.DragOffset[0], m_snaps.DragOffset[1]}; }
    void SetDragOffset(const QPointF& offset) { m_snaps.DragOffset = {offset.x(), offset.y()}; }

    bool contains(const QPointF& point) const override;

    Observable<Unit> OnDragStarted() const { return m_dragStarted; }
    /// Tells how far the pointer has gone since the drag began.
    Observable<QPointF> OnDragging() const { return m_dragging; }
    Observable<Unit> OnDragEnded() const { return m_dragEnded; }
    Observable<QPointF> OnSnapped() const { return m_snapped; }

    QRectF GetBounds() const override;

protected:
    /// If screen readers found the view, it would hide all that lies behind it from an exploring finger.
    bool IsRead() const override { return false; }
    void OnEnabled() override;
    void OnBeginDrag(const QPointF& cursor) override;
    void OnDrag(const QPointF& cursor, const QPointF& movement) override;
    void OnEndDrag() override;
    void OnStep() override;

private:
    SnapMotion m_snaps;
    QList<QQuickItem*> m_bounds;
    QQuickItem* m_touchArea = nullptr;
    Subject<Unit> m_dragStarted;
    Subject<QPointF> m_dragging;
    Subject<Unit> m_dragEnded;
    Subject<QPointF> m_snapped;
};

}  // namespace zorna
