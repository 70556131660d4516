#include "ui/navigation/panels/BaseListViewEntry.h"

#include <QtQuick/private/qquickitemview_p.h>

namespace zorna {

void BaseListViewEntry::AdjustEntryWidth() {
    for (QQuickItem* around = parentItem(); around != nullptr; around = around->parentItem()) {
        if (auto* list = qobject_cast<QQuickItemView*>(around)) {
            disconnect(list, &QQuickItem::widthChanged, this, nullptr);
            connect(list, &QQuickItem::widthChanged, this, [this, list] { setWidth(list->width()); });
            setWidth(list->width());
            return;
        }
    }
}

}  // namespace zorna

#include "moc_BaseListViewEntry.cpp"
