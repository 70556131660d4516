#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>
#include <QString>

namespace zorna {

struct Resource;
struct ResourceAmount;

/// What `ResourceCell` shows of a resource: how much there is, and how full its storage.
class ResourceFace {
    Q_GADGET
    QML_VALUE_TYPE(resourceFace)
    /// As the server calls it.
    Q_PROPERTY(QString type MEMBER Type)
    Q_PROPERTY(QString sprite MEMBER Sprite)
    Q_PROPERTY(QString name MEMBER Name)
    Q_PROPERTY(QString amount MEMBER Amount)
    /// Of the storage, from 0 to 1; below 0 there is none.
    Q_PROPERTY(double share MEMBER Share)
    /// The theme's colour that says how it is.
    Q_PROPERTY(QString tone MEMBER Tone)

public:
    ResourceFace() = default;
    bool operator==(const ResourceFace&) const = default;
    explicit ResourceFace(const Resource& resource);
    /// Of the player's own, such as Dide Zizara.
    explicit ResourceFace(const ResourceAmount& resource);

    QString Type;
    QString Sprite;
    QString Name;
    QString Amount;
    double Share = -1;
    QString Tone = "chosen";
};

}  // namespace zorna
