#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>
#include <QStringList>

namespace zorna {

/// The names of the resources' signs, by what can be done with them.
class ResourceSigns : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    Q_PROPERTY(QStringList traded READ Traded CONSTANT)
    Q_PROPERTY(QStringList shipped READ Shipped CONSTANT)

private:
    static QStringList Traded();
    static QStringList Shipped();
};

}  // namespace zorna
