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
    /// The resource as the server calls it.
    Q_PROPERTY(QString type MEMBER Type)
    Q_PROPERTY(QString sprite MEMBER Sprite)
    Q_PROPERTY(QString name MEMBER Name)
    Q_PROPERTY(QString amount MEMBER Amount)
    /// How full the storage is, from 0 to 1; negative without one.
    Q_PROPERTY(double share MEMBER Share)
    /// The colour that says how the resource stands, by its name in the theme.
    Q_PROPERTY(QString tone MEMBER Tone)

public:
    ResourceFace() = default;
    bool operator==(const ResourceFace&) const = default;
    explicit ResourceFace(const Resource& resource);
    /// For a resource that belongs to the player, such as Dide Zizara.
    explicit ResourceFace(const ResourceAmount& resource);

    QString Type;
    QString Sprite;
    QString Name;
    QString Amount;
    double Share = -1;
    QString Tone = "chosen";
};

}  // namespace zorna
