#include "ui/navigation/panels/BaseListViewEntry.h"

namespace zorna {

void BaseListViewEntry::AdjustEntryWidth() {
    for (QQuickItem* around = parentItem(); around != nullptr; around = around->parentItem()) {
        if (around->inherits("QQuickItemView")) {
            disconnect(around, &QQuickItem::widthChanged, this, nullptr);
            connect(around, &QQuickItem::widthChanged, this, [this, around] { setWidth(around->width()); });
            setWidth(around->width());
            return;
        }
    }
}

}  // namespace zorna

#include "moc_BaseListViewEntry.cpp"
