#include "ui/scrolling/ScrollRectExtensions.h"

#include <QtQuick/private/qquickwindow_p.h>

#include <algorithm>

namespace zorna {
namespace {

/// The item that moves behind the view and holds the content's items.
QQuickItem& MovingPart(const BoundedScrollRect& view) {
    auto* const rows = view.Content()->property("contentItem").value<QQuickItem*>();
    return rows != nullptr ? *rows : *view.Content();
}

/// An item that has just been made or has grown would otherwise get its place only with the next frame.
void LayOut(const BoundedScrollRect& view) {
    if (view.window() != nullptr) {
        QQuickWindowPrivate::get(view.window())->polishItems();
    }
}

QPointF MiddleOf(const BoundedScrollRect& view, const QQuickItem& item) {
    LayOut(view);
    return MovingPart(view).mapFromItem(&item, item.boundingRect().center());
}

void Place(BoundedScrollRect& view, const QPointF& position) {
    // Where everything fits, no place has to be held. Elsewhere this place replaces any that is still held.
    const QSizeF hidden = view.GetBounds().size() - view.size();
    if (view.IsHorizontal() && hidden.width() > 0) {
        view.SetNormalizedPosition(position.x(), 0);
    }
    if (view.IsVertical() && hidden.height() > 0) {
        view.SetNormalizedPosition(position.y(), 1);
    }
}

}  // namespace

QPointF ScrollRectExtensions::CalculateFocusedScrollPosition(BoundedScrollRect& view, const QPointF& focusPoint) {
    const QRectF bounds = view.GetBounds();
    const QPointF before = focusPoint - bounds.topLeft() - QPointF(view.width(), view.height()) / 2;
    const QSizeF hidden = bounds.size() - view.size();
    QPointF position = view.GetNormalizedPosition();
    if (view.IsHorizontal() && hidden.width() > 0) {
        position.setX(std::clamp(before.x() / hidden.width(), 0.0, 1.0));
    }
    if (view.IsVertical() && hidden.height() > 0) {
        position.setY(1 - std::clamp(before.y() / hidden.height(), 0.0, 1.0));
    }
    return position;
}

QPointF ScrollRectExtensions::CalculateFocusedScrollPosition(BoundedScrollRect& view, const QQuickItem& item) {
    return CalculateFocusedScrollPosition(view, MiddleOf(view, item));
}

void ScrollRectExtensions::FocusAtPoint(BoundedScrollRect& view, const QPointF& focusPoint) {
    Place(view, CalculateFocusedScrollPosition(view, focusPoint));
}

void ScrollRectExtensions::FocusOnItem(BoundedScrollRect& view, const QQuickItem& item) {
    Place(view, CalculateFocusedScrollPosition(view, item));
}

void ScrollRectExtensions::FocusOnRow(BoundedScrollRect& view, int index) {
    constexpr int kInTheMiddle = 1;
    QQuickItem* const list = view.Content();
    const auto place = [&] {
        QMetaObject::invokeMethod(list, "positionViewAtIndex", Q_ARG(int, index), Q_ARG(int, kInTheMiddle));
    };
    if (list->property("contentHeight").toReal() <= 0) {
        // A list that has just been filled would first make the rows at its beginning, which the player does not get to
        // see.
        list->setProperty("displayMarginEnd", static_cast<int>(1 - view.height()));
        place();
        list->setProperty("displayMarginEnd", 0);
    }
    place();
    if (view.window() != nullptr) {
        // The rows around this one have just been made, and would otherwise get their heights only with the next frame.
        QQuickWindowPrivate::get(view.window())->polishItems();
        place();
    }
    if (view.GetBounds().height() > view.height()) {
        FocusAtPoint(view, {0, list->property("contentY").toReal() + view.height() / 2});
    } else {
        // A list does not begin at 0 when it has made its last rows first.
        view.SetNormalizedPosition(1, 1);
    }
}

Observable<Unit> ScrollRectExtensions::FocusOnItem(
    BoundedScrollRect& view, const QQuickItem& item, Milliseconds duration) {
    const double seconds = static_cast<double>(duration.count()) / 1000;
    return view.GlideTo(CalculateFocusedScrollPosition(view, item), seconds, Easing::OutExponential);
}

void ScrollRectExtensions::BringIntoSight(BoundedScrollRect& view, const QQuickItem& item) {
    const QPointF middle = MiddleOf(view, item);
    if (!IsItemVisible(view, item)) {
        FocusAtPoint(view, middle);
    }
}

void ScrollRectExtensions::KeepItemInViewport(BoundedScrollRect& view, const QQuickItem& item) {
    LayOut(view);
    const QRectF place = view.mapRectFromItem(&item, item.boundingRect());
    const double hidden = view.GetBounds().height() - view.height();
    const double position = view.GetNormalizedPosition().y();
    // The list's end does not fade out.
    const double below = std::min(place.bottom() + view.SoftEnd() - view.height(), hidden * position);
    const double way = std::min(std::max(below, 0.0), place.top());
    if (hidden > 0 && way != 0) {
        // At its end, a list would be held there while the item grows on.
        constexpr double kBeforeTheEnd = 1e-9;
        view.SetNormalizedPosition(std::max(position - way / hidden, kBeforeTheEnd), 1);
    }
}

bool ScrollRectExtensions::IsItemVisible(const QQuickItem& view, const QQuickItem& item) {
    return view.boundingRect().contains(view.mapFromItem(&item, item.boundingRect().center()));
}

SwipeDirection ScrollRectExtensions::GetHorizontalOutOfBoundsDirection(
    BoundedScrollRect& view, const QQuickItem& item) {
    const double place = MiddleOf(view, item).x() / view.GetBounds().width();
    return view.GetNormalizedPosition().x() < place ? SwipeDirection::Right : SwipeDirection::Left;
}

}  // namespace zorna
