#pragma once

#include <QtQuick/private/qaccessiblequickitem_p.h>

#include "core/streams/Subject.h"

namespace zorna {

/// Lets screen readers find a row of a list wherever it stands, as they find what is inside it. Qt lets them find those
/// that were in sight when the list was last laid out, also with nothing to tell by themselves, and no others.
void FindRow(QQuickItem& row);

/// Whatever a screen reader can stand on, as Qt has to tell it to phones.
class SpokenItem : public QAccessibleQuickItem {
public:
    using QAccessibleQuickItem::QAccessibleQuickItem;

    /// Gives what a reader comes to.
    static const Subject<QQuickItem*>& Arrivals();

    int childCount() const override;
    QRect rect() const override;
    QAccessible::Role role() const override;
    QAccessible::State state() const override;
    QVariant currentValue() const override;
    QStringList actionNames() const override;
    void doAction(const QString& action) override;
    void* interface_cast(QAccessible::InterfaceType type) override;
};

}  // namespace zorna
