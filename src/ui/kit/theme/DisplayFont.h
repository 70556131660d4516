#pragma once

#include <QObject>
#include <QQmlEngine>

#include "core/streams/Subscription.h"

namespace zorna {

/// The font for the player's language, for the theme.
class DisplayFont : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    Q_PROPERTY(QString family MEMBER m_family NOTIFY FamilyChanged)

public:
    explicit DisplayFont(QObject* parent = nullptr);

signals:
    void FamilyChanged();

private:
    QString m_family;
    Lifetime m_lifetime;
};

}  // namespace zorna
