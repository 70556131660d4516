#pragma once

#include <QString>
#include <QVariant>

#include "planet/records/BuildOptions.h"

namespace zorna {

/// What `CostView` shows of a cost.
class CostFace {
    Q_GADGET
    Q_PROPERTY(QString sprite MEMBER m_sprite CONSTANT)
    Q_PROPERTY(QString amount MEMBER m_amount CONSTANT)
    /// How much of it is there, from 0 to 1.
    Q_PROPERTY(double share MEMBER m_share CONSTANT)

public:
    CostFace() = default;
    explicit CostFace(const Cost& cost);

private:
    QString m_sprite;
    QString m_amount;
    double m_share = 1;
};

}  // namespace zorna
