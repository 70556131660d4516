#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>
#include <QString>

namespace zorna {

struct Resource;

/// What `StorageTank` shows of a planet's storage, and of what a trade would bring or take.
class StorageFace {
    Q_GADGET
    QML_VALUE_TYPE(storageFace)
    Q_PROPERTY(QString sprite MEMBER Sprite)
    Q_PROPERTY(QString name MEMBER Name)
    Q_PROPERTY(QString amount MEMBER Amount)
    /// How a trade changes the amount: "+300K"; empty where nothing changes.
    Q_PROPERTY(QString change MEMBER Change)
    /// How full the storage is, from 0 to 1.
    Q_PROPERTY(double level MEMBER Level)
    /// The part of the storage that a trade would fill; negative for one that it would empty.
    Q_PROPERTY(double moved MEMBER Moved)

public:
    StorageFace() = default;
    bool operator==(const StorageFace&) const = default;
    explicit StorageFace(const Resource& resource, std::int64_t change = 0);

    QString Sprite;
    QString Name;
    QString Amount;
    QString Change;
    double Level = 0;
    double Moved = 0;
};

}  // namespace zorna
