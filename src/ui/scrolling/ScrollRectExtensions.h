#pragma once

#include "core/time/Clock.h"
#include "ui/scrolling/BoundedScrollRect.h"
#include "ui/scrolling/SwipeDirection.h"

/// Functions that bring items of a scroll view into sight, and tell which ones are.
namespace zorna::ScrollRectExtensions {

/// The normalized position at which a point of the content stands in the view's middle, as far as the content goes.
QPointF CalculateFocusedScrollPosition(BoundedScrollRect& view, const QPointF& focusPoint);
QPointF CalculateFocusedScrollPosition(BoundedScrollRect& view, const QQuickItem& item);

void FocusAtPoint(BoundedScrollRect& view, const QPointF& focusPoint);
void FocusOnItem(BoundedScrollRect& view, const QQuickItem& item);
/// Brings a row of a list view into the middle, whether or not the row has been made.
void FocusOnRow(BoundedScrollRect& view, int index);
/// Moves to the item in so much time. The stream gives one signal on arrival; it ends without one when the player takes
/// over.
Observable<Unit> FocusOnItem(BoundedScrollRect& view, const QQuickItem& item, Milliseconds duration);

/// Does what `FocusOnItem` does, unless the item is in sight.
void BringIntoSight(BoundedScrollRect& view, const QQuickItem& item);

/// Moves the content up when the item's lower edge is below the view or fades out there, as far as its upper edge stays
/// in sight, and down when that is above the view.
void KeepItemInViewport(BoundedScrollRect& view, const QQuickItem& item);

/// Whether the item's middle is in sight.
bool IsItemVisible(const QQuickItem& view, const QQuickItem& item);
/// The side of the view on which an item stands that is out of sight.
SwipeDirection GetHorizontalOutOfBoundsDirection(BoundedScrollRect& view, const QQuickItem& item);

}  // namespace zorna::ScrollRectExtensions
