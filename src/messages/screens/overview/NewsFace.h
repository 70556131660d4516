#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>

namespace zorna {

/// A tab or a category of the message centre.
class NewsFace {
    Q_GADGET
    QML_VALUE_TYPE(newsFace)
    Q_PROPERTY(QString sprite MEMBER Sprite)
    Q_PROPERTY(QString name MEMBER Name)
    Q_PROPERTY(int unread MEMBER Unread)

public:
    bool operator==(const NewsFace&) const = default;
    QString Sprite;
    QString Name;
    int Unread = 0;
};

}  // namespace zorna
