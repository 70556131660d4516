#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>
#include <QString>

#include "ui/prices/PriceFace.h"

namespace zorna {

struct PurchasableItem;

/// What is shown of a product of the phone's store.
class ProductFace {
    Q_GADGET
    QML_VALUE_TYPE(productFace)
    Q_PROPERTY(QString id MEMBER Id)
    Q_PROPERTY(QString sprite MEMBER Sprite)
    /// "78,000 DZ"
    Q_PROPERTY(QString amount MEMBER Amount)
    /// How much more the product holds than usual, "20%", and the amount without that; empty when it holds no more.
    Q_PROPERTY(QString bonus MEMBER Bonus)
    Q_PROPERTY(QString usualAmount MEMBER UsualAmount)
    Q_PROPERTY(zorna::PriceFace price MEMBER Price)

public:
    ProductFace() = default;
    bool operator==(const ProductFace&) const = default;
    explicit ProductFace(const PurchasableItem& item);

    QString Id;
    QString Sprite;
    QString Amount;
    QString Bonus;
    QString UsualAmount;
    PriceFace Price;
};

}  // namespace zorna
