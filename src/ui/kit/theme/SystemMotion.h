#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>

class QDBusConnection;

namespace zorna {

/// Whether the player has asked his system for less motion, also when he does so while the app runs.
class SystemMotion : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    Q_PROPERTY(bool isReduced MEMBER m_isReduced NOTIFY Changed)

public:
    explicit SystemMotion(QObject* parent = nullptr);

    /// Linux desktops tell it there.
    void Follow(const QDBusConnection& desktop);

signals:
    void Changed();

private:
    void Set(bool isReduced);

    bool m_isReduced = false;
};

}  // namespace zorna
