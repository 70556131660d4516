#include "ui/scrolling/ListPlace.h"

#include <QtQuick/private/qquickitemview_p.h>

#include <QAbstractItemModel>
#include <QAccessible>
#include <algorithm>

#include "ui/scrolling/ListRows.h"

namespace zorna {

ListPlace::ListPlace(QQuickItemView& list, std::function<void()> onRefreshed)
    : m_list(list)
    , m_onRefreshed(std::move(onRefreshed)) {
    connect(&list, &QQuickItemView::modelChanged, this, &ListPlace::FollowModel);
    FollowModel();
}

void ListPlace::FollowModel() {
    if (QAccessible::isActive()) {
        // A list gives its current row the focus when that changes, and would take readers there from any other.
        m_list.setCurrentIndex(-1);
    }
    for (const QMetaObject::Connection& change : std::exchange(m_changes, {})) {
        disconnect(change);
    }
    if (const auto* model = m_list.model().value<QAbstractItemModel*>()) {
        using Model = QAbstractItemModel;
        m_changes = {
            connect(model, &Model::modelAboutToBeReset, this, &ListPlace::Remember),
            connect(model, &Model::modelReset, this, &ListPlace::Tell),
            connect(model, &Model::rowsAboutToBeInserted, this,
                [this](const QModelIndex&, int first, int last) { OnInsert(first, last); }),
            connect(model, &Model::rowsInserted, this, &ListPlace::Tell),
            connect(model, &Model::rowsAboutToBeRemoved, this,
                [this](const QModelIndex&, int first, int last) { OnRemove(first, last); }),
            connect(model, &Model::rowsRemoved, this, &ListPlace::Tell),
        };
    }
}

double ListPlace::HeaderHeight() const {
    const auto* header = m_list.property("headerItem").value<QQuickItem*>();
    return header != nullptr ? header->height() : 0;
}

void ListPlace::Tell() const {
    if (m_isLost) {
        m_onRefreshed();
    }
}

void ListPlace::Remember() {
    if (m_isLost) {
        return;
    }
    const double top = m_list.contentY();
    // When the view begins between two rows, the second one counts; when it begins before all rows, the first one does.
    const double gap = m_list.property("spacing").toReal();
    const bool isPulled = top < m_list.originY();
    // The list knows a row where it begins, not where a Translate moves it.
    m_row = isPulled ? 0 : std::max(m_list.indexAt(0, top), m_list.indexAt(0, top + gap));
    if (const QQuickItem* row = m_list.itemAtIndex(m_row)) {
        m_hiddenPart = top - row->y();
        m_isLost = true;
    }
}

void ListPlace::OnInsert(int first, int last) {
    const bool wasLost = m_isLost;
    Remember();
    if (!m_isLost || first > m_row) {
        m_isLost = wasLost;
        return;
    }
    const auto* rows = qobject_cast<const ListRows*>(m_list.model().value<QAbstractItemModel*>());
    const bool staysAtStart = m_row == 0 && m_hiddenPart <= 0 && rows != nullptr && rows->IsChanging();
    m_row += staysAtStart ? 0 : last - first + 1;
}

void ListPlace::OnRemove(int first, int last) {
    const bool wasLost = m_isLost;
    Remember();
    if (m_isLost && first <= m_row) {
        m_hiddenPart = last < m_row ? m_hiddenPart : 0;
        m_row = last < m_row ? m_row - (last - first + 1) : first;
    } else {
        m_isLost = wasLost;
    }
}

void ListPlace::Restore() {
    m_isLost = false;
    const int row = std::min(m_row, m_list.count() - 1);
    m_list.positionViewAtIndex(row, QQuickItemView::Beginning);
    if (m_list.itemAtIndex(row) == nullptr) {
        // When all rows that it had made are gone, newer versions of Qt make no others there until they are asked to.
        const int buffer = m_list.cacheBuffer();
        m_list.setCacheBuffer(buffer + 1);
        m_list.setCacheBuffer(buffer);
    }
    const double start = m_list.originY() + (m_row == 0 ? std::min(0.0, m_hiddenPart) : 0);
    const double end = m_list.originY() + m_list.contentHeight() + m_list.bottomMargin() - m_list.height();
    m_list.setContentY(std::max(start, std::min(m_list.contentY() + m_hiddenPart, end)));
}

}  // namespace zorna
