#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>

class QDBusConnection;

namespace zorna {

/// How large the player likes to read, as the system tells: 1 for its usual letters.
class TextSize : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    Q_PROPERTY(double scale MEMBER m_scale NOTIFY Changed)

public:
    explicit TextSize(QObject* parent = nullptr);

    /// Linux desktops tell it there.
    void Follow(const QDBusConnection& desktop);

signals:
    void Changed();

private:
    /// 0 when the system tells nothing.
    void SetScale(double told);

    double m_scale = 1;
};

}  // namespace zorna
