#pragma once

#include "core/time/Clock.h"
#include "ui/cells/people/PersonFace.h"
#include "ui/cells/places/WorldFace.h"

namespace zorna {

/// What a row of the galaxy shows of its position.
class SlotFace {
    Q_GADGET
    QML_VALUE_TYPE(slotFace)
    Q_PROPERTY(int position MEMBER Position)
    Q_PROPERTY(bool taken MEMBER IsTaken)
    Q_PROPERTY(bool space MEMBER IsSpace)
    Q_PROPERTY(bool destroyed MEMBER IsDestroyed)
    Q_PROPERTY(bool hasPlanet MEMBER HasPlanet)
    Q_PROPERTY(zorna::WorldFace planet MEMBER Planet CONSTANT)
    Q_PROPERTY(bool hasMoon MEMBER HasMoon)
    Q_PROPERTY(zorna::WorldFace moon MEMBER Moon CONSTANT)
    Q_PROPERTY(bool moonDestroyed MEMBER IsMoonDestroyed)
    /// What the player has looked for stands here.
    Q_PROPERTY(bool found MEMBER IsFound)
    Q_PROPERTY(zorna::PersonFace person MEMBER Person CONSTANT)
    /// The planet belongs to another player, whose name counts more than that of his planet.
    Q_PROPERTY(bool other MEMBER IsOfOther)
    /// The colour that tells how large the debris field is; empty without one.
    Q_PROPERTY(QString debris MEMBER Debris)
    /// The current planet is this planet, or this moon.
    Q_PROPERTY(bool onPlanet MEMBER IsOnPlanet)
    Q_PROPERTY(bool onMoon MEMBER IsOnMoon)
    /// One of the player's fleets is on its way to the planet, or to the moon.
    Q_PROPERTY(bool planetAwaited MEMBER IsPlanetAwaited)
    Q_PROPERTY(bool moonAwaited MEMBER IsMoonAwaited)
    /// The player has filtered this position out.
    Q_PROPERTY(bool masked MEMBER IsMasked)
    /// One of the player's planets is about to move here.
    Q_PROPERTY(bool moving MEMBER IsMoving)
    Q_PROPERTY(bool blocked MEMBER IsBlocked)
    Q_PROPERTY(zorna::TimePoint arrival MEMBER Arrival)

public:
    bool operator==(const SlotFace&) const = default;
    int Position = 0;
    bool IsTaken = false;
    bool IsSpace = false;
    bool IsDestroyed = false;
    bool HasPlanet = false;
    WorldFace Planet;
    bool HasMoon = false;
    WorldFace Moon;
    bool IsMoonDestroyed = false;
    bool IsFound = false;
    PersonFace Person;
    bool IsOfOther = false;
    QString Debris;
    bool IsOnPlanet = false;
    bool IsOnMoon = false;
    bool IsPlanetAwaited = false;
    bool IsMoonAwaited = false;
    bool IsMasked = false;
    bool IsMoving = false;
    bool IsBlocked = false;
    TimePoint Arrival;
};

}  // namespace zorna
