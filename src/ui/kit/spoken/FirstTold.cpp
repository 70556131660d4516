#include "ui/kit/spoken/FirstTold.h"

#include <QtQuick/private/qquickitem_p.h>
#include <QtQuick/private/qquickitemview_p.h>
#include <QAccessible>
#include <algorithm>

#include "ui/kit/spoken/SpokenItem.h"

namespace zorna {

namespace {

const QAccessibleInterface* Find(QQuickItem& item) {
    return QQuickItemPrivate::get(&item)->isAccessible ? QAccessible::queryAccessibleInterface(&item) : nullptr;
}

}  // namespace

bool IsTold(QQuickItem& item) {
    const QAccessibleInterface* told = Find(item);
    return told != nullptr && !told->state().invisible && !told->text(QAccessible::Name).isEmpty();
}

std::optional<QQuickItem*> FirstTold(QQuickItem& place, double height) {
    if (!place.isVisible()) {
        return {};
    }
    if (IsTold(place) && place.mapToScene({0, place.height()}).y() > height) {
        return &place;
    }
    QList<QQuickItem*> children = place.childItems();
    if (qobject_cast<const QQuickItemView*>(place.parentItem()) != nullptr) {
        // A list has just made its rows, in any order, and more than are in sight.
        children.removeIf([](QQuickItem* row) { return QQuickItemPrivate::get(row)->culled; });
        std::ranges::stable_sort(children, {}, &QQuickItem::y);
        std::ranges::for_each(children, [](QQuickItem* row) { FindRow(*row); });
    }
    for (QQuickItem* child : children) {
        if (const auto inside = FirstTold(*child, height)) {
            return inside;
        }
    }
    const QAccessibleInterface* told = Find(place);
    return told != nullptr && told->role() == QAccessible::Pane ? std::optional<QQuickItem*>(nullptr) : std::nullopt;
}

void SendReaderTo(QQuickItem& item) {
    QAccessibleEvent focus(&item, QAccessible::Focus);
    QAccessible::updateAccessibility(&focus);
}

void TellOrder(QQuickItem& place) {
    if (QAccessible::isActive()) {
        QAccessibleEvent found(&place, QAccessible::ObjectShow);
        QAccessible::updateAccessibility(&found);
    }
}

}  // namespace zorna
