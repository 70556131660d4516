#include "ui/scrolling/FollowFocus.h"

#include <QtQuick/private/qquickitemview_p.h>
#include <QtQuick/private/qquickwindow_p.h>
#include <QAccessible>

#include "ui/kit/spoken/Foothold.h"
#include "ui/kit/spoken/SpokenItem.h"
#include "ui/scrolling/ScrollRectExtensions.h"

namespace zorna {
namespace {

constexpr Milliseconds kGlide{150};

/// Whether the focus has moved by the keyboard or a screen reader. An item that was pressed stays where it is, under
/// the finger or the mouse.
bool IsWithoutTouch(QQuickWindow& window) {
    const auto reason = QQuickWindowPrivate::get(&window)->deliveryAgentPrivate()->lastFocusReason;
    return reason == Qt::TabFocusReason || reason == Qt::BacktabFocusReason ||
           (reason == Qt::OtherFocusReason && QAccessible::isActive());
}

void Show(BoundedScrollRect& view, const QQuickItem* item) {
    // What a dialog leads back to can be hidden meanwhile, as a row's actions are.
    if (item != nullptr && item != &view && view.isAncestorOf(item) && item->isVisible() &&
        !view.boundingRect().contains(view.mapRectFromItem(item, item->boundingRect()))) {
        ScrollRectExtensions::FocusOnItem(view, *item, kGlide);
    }
}

/// Whoever comes to a long list from below finds the last row that it has made, and wants its last one.
bool ShowEnd(BoundedScrollRect& view, const QQuickItem& item) {
    const auto* list = qobject_cast<const QQuickItemView*>(view.Content());
    const double distance = view.mapFromItem(&item, {0, 0}).y() - view.height();
    // Who goes from row to row is never that far.
    if (list == nullptr || !view.isAncestorOf(&item) || distance < view.height()) {
        return false;
    }
    const int row = list->indexAt(0, list->contentItem()->mapFromItem(&item, {0, 0}).y());
    if (row < 0 || row + 1 >= list->count() || list->itemAtIndex(row + 1) != nullptr) {
        return false;
    }
    view.SetNormalizedPosition(0, 1);
    Foothold::Change({.Next = list->itemAtIndex(list->count() - 1)});
    return true;
}

}  // namespace

Subscription FollowFocus(BoundedScrollRect& view) {
    QQuickWindow* window = view.window();
    if (window == nullptr) {
        return {};
    }
    const auto connection = QObject::connect(window, &QQuickWindow::activeFocusItemChanged, &view, [&view, window] {
        if (IsWithoutTouch(*window)) {
            Show(view, window->activeFocusItem());
        }
    });
    const auto show = [&view](QQuickItem* item) {
        // What a finger finds is in sight, and stays below it.
        if (!view.boundingRect().intersects(view.mapRectFromItem(item, item->boundingRect())) &&
            !ShowEnd(view, *item)) {
            Show(view, item);
        }
    };
    return Subscription(JoinLinks(
        {MakeLink([connection] { QObject::disconnect(connection); }), SpokenItem::Arrivals().Connect({show, {}, {}})}));
}

}  // namespace zorna
