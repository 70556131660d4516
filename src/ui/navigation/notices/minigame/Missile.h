#pragma once

#include "ui/kit/buttons/Pressable.h"

namespace zorna {

/// Falls faster and faster. A tap takes it out of the sky.
class Missile : public Pressable {
    Q_OBJECT
    QML_ELEMENT
    /// How strongly it is drawn down.
    Q_PROPERTY(double speed MEMBER m_speed)

public:
    using Pressable::Pressable;

    double Speed() const { return m_speed; }
    void SetSpeed(double speed) { m_speed = speed; }
    void Fall(double seconds);
    bool Hits(const QQuickItem& planet) const;

private:
    double m_speed = 1;
    double m_pointsPerSecond = 0;
};

}  // namespace zorna
