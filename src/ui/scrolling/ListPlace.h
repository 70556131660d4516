#pragma once

#include <QObject>
#include <functional>

class QAbstractItemModel;
class QQuickItemView;

namespace zorna {

/// Keeps a list view at the row at which it stands when its model makes all rows anew, adds some above it or takes some
/// away: by itself it would jump. Rows may differ in height, so the place is a row and not a number of points.
class ListPlace : public QObject {
public:
    ListPlace(QQuickItemView& list, std::function<void()> onRefreshed);

    double HeaderHeight() const;
    bool IsLost() const { return m_isLost; }
    void Restore();

private:
    void FollowModel();
    void Remember();
    void OnInsert(int first, int last);
    void OnRemove(int first, int last);
    void Tell() const;

    QQuickItemView& m_list;
    std::function<void()> m_onRefreshed;
    std::vector<QMetaObject::Connection> m_changes;
    int m_row = -1;
    /// How much of the row is above the view; below 0 while the list is pulled past its start.
    double m_hiddenPart = 0;
    bool m_isLost = false;
};

}  // namespace zorna
