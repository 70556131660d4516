#include "ui/navigation/panels/FocusOnlyField.h"

#include "ui/navigation/panels/ShownBelow.h"

namespace zorna {

void FocusOnlyField(const QQuickItem& screen) {
    auto fields = ShownBelow<QQuickItem>(screen);
    std::erase_if(fields, [](const QQuickItem* item) {
        return !item->isEnabled() || !item->flags().testFlag(QQuickItem::ItemAcceptsInputMethod);
    });
    if (fields.size() == 1) {
        fields.front()->forceActiveFocus();
    }
}

}  // namespace zorna
