#pragma once

#include <QQuickItem>

namespace zorna {

/// The place of a look that a feature brings. The scene names the look: `ViewPlace { view: "DrawerView" }`. A look that
/// can wait is made when it is first needed.
class ViewPlace : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString view MEMBER m_view)
    Q_PROPERTY(bool canWait MEMBER m_canWait)
    Q_PROPERTY(QQuickItem* item READ Item NOTIFY ItemChanged)

public:
    QQuickItem* Item() const { return m_item; }
    /// Makes the look; none when no look was named.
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
