#include "ui/scrolling/FollowFocus.h"

#include <QtQuick/private/qquickwindow_p.h>
#include <QAccessible>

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

void ShowFocused(BoundedScrollRect& view, QQuickWindow& window) {
    const QQuickItem* focused = window.activeFocusItem();
    // What a dialog leads back to can be hidden meanwhile, as a row's actions are.
    if (focused != nullptr && focused != &view && view.isAncestorOf(focused) && focused->isVisible() &&
        IsWithoutTouch(window) &&
        !view.boundingRect().contains(view.mapRectFromItem(focused, focused->boundingRect()))) {
        ScrollRectExtensions::FocusOnItem(view, *focused, kGlide);
    }
}

}  // namespace

Subscription FollowFocus(BoundedScrollRect& view) {
    QQuickWindow* window = view.window();
    if (window == nullptr) {
        return {};
    }
    const auto connection = QObject::connect(
        window, &QQuickWindow::activeFocusItemChanged, &view, [&view, window] { ShowFocused(view, *window); });
    return Subscription(MakeLink([connection] { QObject::disconnect(connection); }));
}

}  // namespace zorna
