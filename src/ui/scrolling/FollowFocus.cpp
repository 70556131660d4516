#include "ui/scrolling/FollowFocus.h"

#include <QtQuick/private/qquickwindow_p.h>
#include <QAccessible>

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
        if (!view.boundingRect().intersects(view.mapRectFromItem(item, item->boundingRect()))) {
            Show(view, item);
        }
    };
    return Subscription(JoinLinks(
        {MakeLink([connection] { QObject::disconnect(connection); }), SpokenItem::Arrivals().Connect({show, {}, {}})}));
}

}  // namespace zorna
