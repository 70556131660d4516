#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>
#include <QString>
#include <QVariant>

#include "core/time/Clock.h"
#include "ui/prices/PriceFace.h"

namespace zorna {

struct Buff;
struct ShopItem;

/// What tiles and sheets show of an item of the shop or the inventory.
class ItemFace {
    Q_GADGET
    QML_VALUE_TYPE(itemFace)
    Q_PROPERTY(QString id MEMBER Id)
    Q_PROPERTY(QString name MEMBER Name)
    /// The picture, for a `RemoteImage`.
    Q_PROPERTY(QVariant image MEMBER Image)
    /// The colour of the item's rarity, by its name in the theme.
    Q_PROPERTY(QString tone MEMBER Tone)
    /// The key of the rarity's name; empty when it is not known.
    Q_PROPERTY(QString rarityKey MEMBER RarityKey)
    Q_PROPERTY(zorna::PriceFace price MEMBER Price)
    /// How many the player holds; empty for none.
    Q_PROPERTY(QString held MEMBER Held)
    /// The item works on the planet now.
    Q_PROPERTY(bool active MEMBER IsActive)
    /// When the effect ends, unless it stays.
    Q_PROPERTY(zorna::TimePoint end MEMBER End)
    Q_PROPERTY(bool stays MEMBER Stays)
    /// What the signs on the picture say, in words: "Inventory 3, Active".
    Q_PROPERTY(QString marks READ Marks)
    /// The item cannot be used any more after `expiry`.
    Q_PROPERTY(bool expires MEMBER Expires)
    Q_PROPERTY(zorna::TimePoint expiry MEMBER Expiry)

public:
    ItemFace() = default;
    /// Without `buff` the item does not work at the moment.
    explicit ItemFace(const ShopItem& item, const Buff* buff = nullptr);
    bool operator==(const ItemFace&) const = default;
    QString Marks() const;

    QString Id;
    QString Name;
    QVariant Image;
    QString Tone = "chosen";
    QString RarityKey;
    PriceFace Price;
    QString Held;
    TimePoint End;
    TimePoint Expiry;
    bool IsActive = false;
    bool Stays = false;
    bool Expires = false;
};

}  // namespace zorna
