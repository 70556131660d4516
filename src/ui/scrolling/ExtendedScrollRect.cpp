#include "ui/scrolling/ExtendedScrollRect.h"

namespace zorna {

QList<QPointF> ExtendedScrollRect::GetNormalizedSnaps() const {
    QList<QPointF> snaps;
    for (const AxisPair& snap : m_snaps.NormalizedSnaps) {
        snaps.append({snap[0], snap[1]});
    }
    return snaps;
}

void ExtendedScrollRect::SetNormalizedSnaps(const QList<QPointF>& snaps) {
    m_snaps.NormalizedSnaps.clear();
    for (const QPointF& snap : snaps) {
        m_snaps.NormalizedSnaps.push_back({snap.x(), snap.y()});
    }
}

QRectF ExtendedScrollRect::GetBounds() const {
    QRectF covered;
    for (const QQuickItem* item : m_bounds) {
        if (item != nullptr) {
            covered |= Content()->mapRectFromItem(item, item->boundingRect());
        }
    }
    return m_bounds.isEmpty() ? BoundedScrollRect::GetBounds() : covered;
}

bool ExtendedScrollRect::contains(const QPointF& point) const {
    return BoundedScrollRect::contains(point) &&
           (m_touchArea == nullptr || m_touchArea->contains(m_touchArea->mapFromItem(this, point)));
}

void ExtendedScrollRect::OnEnabled() {
    BoundedScrollRect::OnEnabled();
    m_snaps.BeginDrag();
    SetNormalizedPosition(0, 0);
    SetNormalizedPosition(1, 1);
}

void ExtendedScrollRect::OnBeginDrag(const QPointF& cursor) {
    m_snaps.BeginDrag();
    BoundedScrollRect::OnBeginDrag(cursor);
    m_dragStarted.OnNext({});
}

void ExtendedScrollRect::OnDrag(const QPointF& cursor, const QPointF& movement) {
    if (m_snaps.Drag({movement.x(), movement.y()}, Motion().settings.isScrolling)) {
        m_dragging.OnNext({m_snaps.CurrentOffset()[0], m_snaps.CurrentOffset()[1]});
        BoundedScrollRect::OnDrag(cursor, movement);
    }
}

void ExtendedScrollRect::OnEndDrag() {
    BoundedScrollRect::OnEndDrag();
    m_snaps.EndDrag();
    m_dragEnded.OnNext({});
}

void ExtendedScrollRect::OnStep() {
    if (const auto snapped = m_snaps.Decide(Motion())) {
        m_snapped.OnNext({(*snapped)[0], (*snapped)[1]});
    }
}

}  // namespace zorna

#include "moc_ExtendedScrollRect.cpp"
