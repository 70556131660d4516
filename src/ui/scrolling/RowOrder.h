#pragma once

#include <QObject>

class QQuickItemView;

namespace zorna {

/// Lets screen readers and the tabulator key find the rows of a list view in their order, and only those that it shows.
class RowOrder : public QObject {
public:
    explicit RowOrder(QQuickItemView& list);

private:
    void FollowRows();
    void HideRow(int index, QObject* row);
    void ShowRow(int index, QObject* row);
    void PutRowsInOrder();

    QQuickItemView& m_list;
};

}  // namespace zorna
