#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>

class QDBusConnection;

namespace zorna {

/// What the player has asked of his system for all apps. It is followed while the app runs.
class SystemWishes : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    /// How large the player likes to read: 1 for the system's usual letters.
    Q_PROPERTY(double textScale MEMBER m_textScale NOTIFY Changed)
    Q_PROPERTY(bool lessMotion MEMBER m_hasLessMotion NOTIFY Changed)

public:
    explicit SystemWishes(QObject* parent = nullptr);

    /// Follows the settings of a Linux desktop.
    void Follow(const QDBusConnection& desktop);

signals:
    void Changed();

private:
    /// Takes over the settings. The scale is 0 when the system tells none.
    void Set(double textScale, bool hasLessMotion);

    double m_textScale = 1;
    bool m_hasLessMotion = false;
};

}  // namespace zorna
