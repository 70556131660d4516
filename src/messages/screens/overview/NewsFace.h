#pragma once

#include <QtQml/qqmlregistration.h>
#include <QVariant>

namespace zorna {

/// A tab or a category of the message centre.
class NewsFace {
    Q_GADGET
    QML_VALUE_TYPE(newsFace)
    Q_PROPERTY(QString sprite MEMBER Sprite)
    Q_PROPERTY(QString name MEMBER Name)
    Q_PROPERTY(int unread MEMBER Unread)
    /// The number of a category; 0 for a tab.
    Q_PROPERTY(int category MEMBER Category)
    /// `newsFace` each: where the unread ones of a tab are.
    Q_PROPERTY(QVariantList parts MEMBER Parts)

public:
    bool operator==(const NewsFace&) const = default;
    QString Sprite;
    QString Name;
    int Unread = 0;
    int Category = 0;
    QVariantList Parts;
};

}  // namespace zorna
