#pragma once

#include <QQuickItem>

namespace zorna {

/// Where a look stands that a feature brings, named by who puts the scene together: `ViewPlace { view: "DrawerView" }`.
/// One that can wait is made when it is first needed.
class ViewPlace : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString view MEMBER m_view)
    Q_PROPERTY(bool canWait MEMBER m_canWait)
    Q_PROPERTY(QQuickItem* item READ Item NOTIFY ItemChanged)

public:
    using QQuickItem::QQuickItem;

    QQuickItem* Item() const { return m_item; }
    /// None when nobody has named a look.
    QQuickItem* Make();

signals:
    void ItemChanged();

protected:
    void componentComplete() override;

private:
    QString m_view;
    QQuickItem* m_item = nullptr;
    bool m_canWait = false;
};

}  // namespace zorna
