#include "ui/navigation/panels/FocusOnlyField.h"

#include "ui/navigation/panels/ShownBelow.h"

namespace zorna {
namespace {

/// Whether a field takes a number, such as that of a list's page. It has a value already, so the player need not type
/// at once.
bool IsForNumbers(const QQuickItem& field) {
    const Qt::InputMethodHints hints(field.inputMethodQuery(Qt::ImHints).toInt());
    return hints.testFlag(Qt::ImhDigitsOnly) || hints.testFlag(Qt::ImhFormattedNumbersOnly);
}

/// Whether a field only helps with what the screen is there for: `readonly property bool aside: true` around it.
bool IsAside(const QQuickItem* item) {
    while (item != nullptr && !item->property("aside").toBool()) {
        item = item->parentItem();
    }
    return item != nullptr;
}

}  // namespace

void FocusOnlyField(const QQuickItem& screen) {
    auto fields = ShownBelow<QQuickItem>(screen);
    std::erase_if(fields, [](const QQuickItem* item) {
        return !item->isEnabled() || !item->flags().testFlag(QQuickItem::ItemAcceptsInputMethod) ||
               IsForNumbers(*item) || IsAside(item);
    });
    if (fields.size() == 1) {
        fields.front()->forceActiveFocus();
    }
}

}  // namespace zorna
