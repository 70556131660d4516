#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>
#include <QString>

namespace zorna {

struct Cost;
struct PurchasableItem;
struct ShopPrice;

/// What a price looks like, or what there is to pay it with: `Price` draws it, `PriceInWords` puts it into a sentence.
class PriceFace {
    Q_GADGET
    QML_VALUE_TYPE(priceFace)
    /// Of what is paid with. Real money has none.
    Q_PROPERTY(QString sprite MEMBER Sprite)
    Q_PROPERTY(QString name MEMBER Name)
    /// Empty for what is free.
    Q_PROPERTY(QString amount MEMBER Amount)
    /// Before a discount, if there is one.
    Q_PROPERTY(QString oldAmount MEMBER OldAmount)
    /// What is added to reach the amount, if it is made and not taken.
    Q_PROPERTY(QString gain MEMBER Gain)
    /// How much of it is there, from 0 to 1.
    Q_PROPERTY(double share MEMBER Share)
    /// "250 DZ"
    Q_PROPERTY(QString words READ Words)

public:
    PriceFace() = default;
    bool operator==(const PriceFace&) const = default;
    explicit PriceFace(const Cost& cost, std::int64_t oldAmount = 0);
    explicit PriceFace(const ShopPrice& price);
    /// In the money of the phone's store.
    explicit PriceFace(const PurchasableItem& product);

    QString Words() const;

    QString Sprite;
    QString Name;
    QString Amount;
    QString OldAmount;
    QString Gain;
    double Share = 1;
};

/// For the place that a text has for a price: `{"Generic.Pay", {PriceInWords(price)}}`.
std::string PriceInWords(const Cost& price);

}  // namespace zorna
