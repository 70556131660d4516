#include "ui/scrolling/RowOrder.h"

#include <QtQuick/private/qquickitemview_p_p.h>
#include <QAccessible>
#include <algorithm>

#include "ui/kit/spoken/FirstTold.h"
#include "ui/kit/spoken/Foothold.h"
#include "ui/kit/spoken/Silence.h"

namespace zorna {

RowOrder::RowOrder(QQuickItemView& list)
    : m_list(list) {
    // Only with its first model does the view make what keeps its rows.
    connect(&list, &QQuickItemView::modelChanged, this, &RowOrder::FollowRows);
    FollowRows();
}

void RowOrder::FollowRows() {
    if (QQmlInstanceModel* const rows = QQuickItemViewPrivate::get(&m_list)->model) {
        connect(rows, &QQmlInstanceModel::itemPooled, this, &RowOrder::HideRow, Qt::UniqueConnection);
        connect(rows, &QQmlInstanceModel::itemReused, this, &RowOrder::ShowRow, Qt::UniqueConnection);
        // Only after these signals does a row come to its place.
        const auto later = static_cast<Qt::ConnectionType>(Qt::QueuedConnection | Qt::UniqueConnection);
        connect(rows, &QQmlInstanceModel::itemReused, this, &RowOrder::PutRowsInOrder, later);
        connect(rows, &QQmlInstanceModel::createdItem, this, &RowOrder::PutRowsInOrder, later);
    }
}

/// Hides a row that waits to be used again. The view leaves it where it was, and the keyboard and screen readers would
/// find it.
void RowOrder::HideRow(int /*index*/, QObject* row) {
    auto* item = qobject_cast<QQuickItem*>(row);
    QQuickItem* focused = m_list.scopedFocusItem();
    if (focused != nullptr && Foothold::IsOn(*focused) && (item == focused || item->isAncestorOf(focused))) {
        // The focus would come back with the row, and take readers to wherever that is used again.
        focused->setFocus(false);
    }
    item->setVisible(false);
    Foothold::UseAnew(*item);
}
void RowOrder::ShowRow(int /*index*/, QObject* row) {
    auto* item = qobject_cast<QQuickItem*>(row);
    item->setVisible(true);
    if (QAccessible::isActive()) {
        // Newer views keep screen readers from what they put aside, and would let them find it only some time later.
        LetBeFound(*item);
    }
}

/// Screen readers go through the rows as they were made, and a view makes those above the others last.
void RowOrder::PutRowsInOrder() {
    QList<QQuickItem*> rows = m_list.contentItem()->childItems();
    if (std::ranges::is_sorted(rows, {}, &QQuickItem::y)) {
        return;
    }
    std::ranges::stable_sort(rows, {}, &QQuickItem::y);
    for (qsizetype i = 1; i < rows.size(); ++i) {
        rows[i]->stackAfter(rows[i - 1]);
    }
    TellOrder(*m_list.parentItem());
}

}  // namespace zorna
