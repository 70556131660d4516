#include "ui/navigation/panels/ViewPlace.h"

#include "ui/navigation/panels/MakeView.h"

namespace zorna {

QQuickItem* ViewPlace::Make() {
    if (m_item == nullptr && !m_view.isEmpty()) {
        m_item = MakeView(m_view.toStdString(), *this);
        emit ItemChanged();
    }
    return m_item;
}

void ViewPlace::componentComplete() {
    QQuickItem::componentComplete();
    if (!m_canWait) {
        Make();
    }
}

}  // namespace zorna

#include "moc_ViewPlace.cpp"
