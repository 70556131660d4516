#include "ui/kit/spoken/SpokenPlace.h"

#include <QtQuick/private/qquickitem_p.h>
#include <QAccessible>
#include <QQuickWindow>
#include <algorithm>
#include <array>

namespace zorna {
namespace {

/// What a view leaves of a place. iPhones pass over what has none, so whatever is out of sight stands at the edge.
QRect Inside(const QRect& place, const QRect& view) {
    const auto keep = [&view](const QPoint& corner) {
        return QPoint(
            std::clamp(corner.x(), view.left(), view.right()), std::clamp(corner.y(), view.top(), view.bottom()));
    };
    return {keep(place.topLeft()), keep(place.bottomRight())};
}

/// The largest part that a button leaves of the place below it; all of it where that covers everything.
QRect Beside(const QRect& place, const QRect& button) {
    std::array<QRect, 4> parts{place, place, place, place};
    parts[0].setRight(button.left() - 1);
    parts[1].setLeft(button.right() + 1);
    parts[2].setBottom(button.top() - 1);
    parts[3].setTop(button.bottom() + 1);
    const QRect largest = *std::ranges::max_element(
        parts, {}, [](const QRect& part) { return part.isValid() ? part.width() * part.height() : 0; });
    return place.intersects(button) && largest.isValid() ? largest : place;
}

QRect OnScreen(const QQuickItem& item, const QRectF& place) {
    return item.mapRectToScene(place).toRect().translated(item.window()->mapToGlobal(QPoint()));
}

/// `seen` is what the views around an item leave of it there.
QRect BesideButtonsIn(QQuickItem& above, QRect seen, QRect place) {
    if (above.clip()) {
        seen &= OnScreen(above, above.clipRect());
    }
    if (!seen.intersects(place)) {
        return place;
    }
    const QAccessibleInterface* told =
        QQuickItemPrivate::get(&above)->isAccessible ? QAccessible::queryAccessibleInterface(&above) : nullptr;
    if (told != nullptr && (told->role() == QAccessible::Button || told->role() == QAccessible::Link)) {
        // Its own place would ask for those of the buttons above it, and so on.
        return Beside(place, OnScreen(above, above.boundingRect()) & seen);
    }
    for (QQuickItem* child : above.childItems()) {
        place = child->isVisible() ? BesideButtonsIn(*child, seen, place) : place;
    }
    return place;
}

}  // namespace

QRect PlaceOnIPhone(const QQuickItem& item, QRect place) {
    for (const QQuickItem* around = item.parentItem(); around != nullptr; around = around->parentItem()) {
        const QRect view = around->clip() ? OnScreen(*around, around->clipRect()) : QRect();
        if (!view.isEmpty()) {
            place = Inside(place, view);
        }
    }
    if (std::min(place.width(), place.height()) <= 1) {
        // Most rows of a long list are out of sight, and each would look at all others.
        return place;
    }
    for (const QQuickItem* part = &item; part->parentItem() != nullptr; part = part->parentItem()) {
        bool isLater = false;
        for (QQuickItem* sibling : part->parentItem()->childItems()) {
            const bool isAbove = isLater && sibling->isVisible() && sibling->z() >= part->z();
            if (isAbove && OnScreen(*sibling, sibling->boundingRect() | sibling->childrenRect()).intersects(place)) {
                place = BesideButtonsIn(*sibling, place, place);
            }
            isLater |= sibling == part;
        }
    }
    return place;
}

}  // namespace zorna
