#pragma once

#include "ui/kit/buttons/Pressable.h"

namespace zorna {

/// A missile that falls faster and faster. A tap takes it out of the sky.
class Missile : public Pressable {
    Q_OBJECT
    QML_ELEMENT
    /// How strongly the missile is drawn down.
    Q_PROPERTY(double speed MEMBER m_speed)

public:
    double Speed() const { return m_speed; }
    void SetSpeed(double speed) { m_speed = speed; }
    /// Sets the missile's place, from 0 at the left edge of the sky to 1 at the right one.
    void SetPlace(double place) { m_place = place; }
    void Fall(double seconds);
    bool Hits(const QQuickItem& planet) const;

protected:
    /// A missile does not keep to the `TapRule`: the player aims at something that moves.
    void mousePressEvent(QMouseEvent*) override { Click(); }

private:
    double m_speed = 1;
    double m_place = 0;
    double m_pointsPerSecond = 0;
};

}  // namespace zorna
