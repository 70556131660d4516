#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>
#include <QString>

namespace zorna {

struct Cost;

/// What `ResourceDisplay` shows of a cost.
class CostFace {
    Q_GADGET
    QML_VALUE_TYPE(costFace)
    Q_PROPERTY(QString sprite MEMBER Sprite)
    Q_PROPERTY(QString name MEMBER Name)
    Q_PROPERTY(QString amount MEMBER Amount)
    /// What is added to reach the amount, if it is made and not taken.
    Q_PROPERTY(QString gain MEMBER Gain)
    /// How much of it is there, from 0 to 1.
    Q_PROPERTY(double share MEMBER Share)

public:
    CostFace() = default;
    bool operator==(const CostFace&) const = default;
    explicit CostFace(const Cost& cost);

    QString Sprite;
    QString Name;
    QString Amount;
    QString Gain;
    double Share = 1;
};

}  // namespace zorna
