#pragma once

#include <QObject>
#include <functional>

class QQuickItemView;

namespace zorna {

/// Brings a list view back to the row at which it stood when its model has made all rows anew: by itself it goes back
/// to its start. Rows may differ in height, so the place is a row and not a number of points.
class ListPlace : public QObject {
public:
    ListPlace(QQuickItemView& list, std::function<void()> onRefreshed);

    bool IsLost() const { return m_isLost; }
    void Restore();

private:
    void FollowModel();
    void Remember();

    QQuickItemView& m_list;
    std::function<void()> m_onRefreshed;
    QMetaObject::Connection m_beforeReset;
    QMetaObject::Connection m_afterReset;
    int m_row = -1;
    double m_hiddenPart = 0;
    bool m_isLost = false;
};

}  // namespace zorna
