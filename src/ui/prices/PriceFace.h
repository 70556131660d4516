#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>
#include <QString>

namespace zorna {

struct Cost;
struct PurchasableItem;
struct ShopPrice;

/// What a price looks like, or the amount that there is to pay it with: `Price` draws it, `PriceInWords` puts it into a
/// sentence.
class PriceFace {
    Q_GADGET
    QML_VALUE_TYPE(priceFace)
    /// The sign of what is paid with. Real money has none.
    Q_PROPERTY(QString sprite MEMBER Sprite)
    Q_PROPERTY(QString name MEMBER Name)
    /// The amount; empty for what is free.
    Q_PROPERTY(QString amount MEMBER Amount)
    /// The amount before a discount, if there is one.
    Q_PROPERTY(QString oldAmount MEMBER OldAmount)
    /// The part that is added to reach the amount, such as the energy that a building makes; empty for what is taken.
    Q_PROPERTY(QString gain MEMBER Gain)
    /// Stands in place of both where they have no room; empty for an amount that always has.
    Q_PROPERTY(QString brief MEMBER Brief)
    /// How much of the amount the player has, from 0 to 1.
    Q_PROPERTY(double share MEMBER Share)
    /// The price in words, such as "250 DZ".
    Q_PROPERTY(QString words READ Words)
    /// The same with the gain, the price before a discount, and whether the player lacks some of it, which colours tell
    /// otherwise.
    Q_PROPERTY(QString spoken READ Spoken)

public:
    PriceFace() = default;
    bool operator==(const PriceFace&) const = default;
    explicit PriceFace(const Cost& cost, std::int64_t oldAmount = 0);
    explicit PriceFace(const ShopPrice& price);
    /// The price of a product in the money of the phone's store.
    explicit PriceFace(const PurchasableItem& product);

    QString Words() const;
    QString Spoken() const;

    QString Sprite;
    QString Name;
    QString Amount;
    QString OldAmount;
    QString Gain;
    QString Brief;
    double Share = 1;
};

/// The price as a text takes it: `{"Generic.Pay", {PriceInWords(price)}}`.
std::string PriceInWords(const Cost& price);

}  // namespace zorna
