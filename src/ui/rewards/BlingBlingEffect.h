#pragma once

#include <QPointer>

#include "ui/rewards/RewardAttractor.h"

namespace zorna {

/// A burst of signs that flies to a place on screen. The effect removes itself when the last sign has arrived.
class BlingBlingEffect : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(BlingBlingEffectBase)
    Q_PROPERTY(QString sprite MEMBER m_sprite NOTIFY Changed)
    Q_PROPERTY(int particles MEMBER m_particles NOTIFY Changed)
    /// The place that the signs fly to, seen from the middle of the reward.
    Q_PROPERTY(QPointF target MEMBER m_target NOTIFY Changed)

public:
    void FlyTo(RewardAttractor& attractor, const std::string& sprite, int particles);
    /// Tells the place that one of the signs has arrived.
    Q_INVOKABLE void Land();

private:
    QPointer<RewardAttractor> m_attractor;
    QString m_sprite;
    int m_particles = 0;
    int m_landed = 0;
    QPointF m_target;
};

}  // namespace zorna
