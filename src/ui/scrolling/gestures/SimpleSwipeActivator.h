#pragma once

#include "core/streams/Subject.h"
#include "ui/scrolling/gestures/DragWatcher.h"

namespace zorna {

enum class SwipeDirection;

/// Tells in which direction a drag over the item around it went, however long it took. A diagonal drag has two
/// directions, the sideways one first.
class SimpleSwipeActivator : public DragWatcher {
    Q_OBJECT
    QML_ELEMENT

public:
    using DragWatcher::DragWatcher;

    Observable<SwipeDirection> OnSwipe() const { return m_swipeAction; }
    Observable<Unit> OnSwipeBegin() const { return m_swipeBegin; }
    /// Tells of each movement of the drag.
    Observable<Unit> OnSwipeEnd() const { return m_swipeEnd; }

protected:
    void OnBeginDrag(int /*pointer*/, const QPointF& /*position*/) override { m_swipeBegin.OnNext({}); }
    void OnDrag(const QPointF& /*travel*/) override { m_swipeEnd.OnNext({}); }
    void OnEndDrag(int pointer, const QPointF& position, const QPointF& travel) override;

private:
    Subject<SwipeDirection> m_swipeAction;
    Subject<Unit> m_swipeBegin;
    Subject<Unit> m_swipeEnd;
};

}  // namespace zorna
