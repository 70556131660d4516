#include "ui/scrolling/ListPlace.h"

#include <QtQuick/private/qquickitemview_p.h>

#include <QAbstractItemModel>
#include <algorithm>

namespace zorna {

ListPlace::ListPlace(QQuickItemView& list, std::function<void()> onRefreshed)
    : m_list(list)
    , m_onRefreshed(std::move(onRefreshed)) {
    connect(&list, &QQuickItemView::modelChanged, this, &ListPlace::FollowModel);
    FollowModel();
}

void ListPlace::FollowModel() {
    disconnect(m_beforeReset);
    disconnect(m_afterReset);
    if (const auto* model = m_list.model().value<QAbstractItemModel*>()) {
        m_beforeReset = connect(model, &QAbstractItemModel::modelAboutToBeReset, this, &ListPlace::Remember);
        m_afterReset = connect(model, &QAbstractItemModel::modelReset, this, [this] {
            if (m_isLost) {
                m_onRefreshed();
            }
        });
    }
}

void ListPlace::Remember() {
    if (m_isLost) {
        return;
    }
    const double top = m_list.contentY();
    const double middle = m_list.width() / 2;
    // Between two rows it is the second.
    const double gap = m_list.property("spacing").toReal();
    m_row = std::max(m_list.indexAt(middle, top), m_list.indexAt(middle, top + gap));
    if (const QQuickItem* row = m_list.itemAtIndex(m_row)) {
        m_hiddenPart = top - row->y();
        m_isLost = true;
    }
}

void ListPlace::Restore() {
    m_isLost = false;
    m_list.positionViewAtIndex(std::min(m_row, m_list.count() - 1), QQuickItemView::Beginning);
    const double end = m_list.originY() + m_list.contentHeight() - m_list.height();
    m_list.setContentY(std::max(m_list.originY(), std::min(m_list.contentY() + m_hiddenPart, end)));
}

}  // namespace zorna
