#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>
#include <QStringList>

namespace zorna {

/// What merchants take and give, by the names of the signs.
class TradedResources : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    Q_PROPERTY(QStringList names READ Names CONSTANT)

private:
    static QStringList Names();
};

}  // namespace zorna
