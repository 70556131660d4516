#include "ui/kit/spoken/FirstTold.h"

#include <QtQuick/private/qquickitem_p.h>
#include <QAccessible>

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
    for (QQuickItem* child : place.childItems()) {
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

}  // namespace zorna
