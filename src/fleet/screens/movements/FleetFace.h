#pragma once

#include <QVariantList>

#include "fleet/models/FleetGroup.h"
#include "ui/cells/places/WorldFace.h"

namespace zorna {

/// What the list of fleets shows of one that is under way, but for its times.
class FleetFace {
    Q_GADGET
    QML_VALUE_TYPE(fleetFace)
    /// The sign of what it is to do, and the key of its name.
    Q_PROPERTY(QString sprite MEMBER Sprite)
    Q_PROPERTY(QString missionKey MEMBER MissionKey)
    Q_PROPERTY(int mission MEMBER Mission)
    /// The theme's colour that says whose side it is on.
    Q_PROPERTY(QString tone MEMBER Tone)
    Q_PROPERTY(bool hostile MEMBER IsHostile)
    Q_PROPERTY(bool returning MEMBER IsReturning)
    Q_PROPERTY(zorna::WorldFace from MEMBER From CONSTANT)
    Q_PROPERTY(zorna::WorldFace to MEMBER To CONSTANT)
    /// Whose fleet it is, where somebody else helps the player.
    Q_PROPERTY(QString player MEMBER Player)
    /// How many ships; empty when that is not known.
    Q_PROPERTY(QString units MEMBER Units)
    /// `UnitFace` each, and how many there are of all together.
    Q_PROPERTY(QVariantList ships MEMBER Ships)
    Q_PROPERTY(QString shipsTitle MEMBER ShipsTitle)
    Q_PROPERTY(QVariantList cargo MEMBER Cargo)
    Q_PROPERTY(QString cargoTitle MEMBER CargoTitle)
    // What the player may do with it
    Q_PROPERTY(bool canRecall MEMBER CanRecall)
    Q_PROPERTY(bool canMessage MEMBER CanMessage)
    Q_PROPERTY(bool canSpy MEMBER CanSpy)
    Q_PROPERTY(bool canUnite MEMBER CanUnite)

public:
    FleetFace() = default;
    bool operator==(const FleetFace&) const = default;
    explicit FleetFace(const FleetGroup& fleet);

    QString Sprite;
    QString MissionKey;
    int Mission = 0;
    QString Tone = "chosen";
    bool IsHostile = false;
    bool IsReturning = false;
    WorldFace From;
    WorldFace To;
    QString Player;
    QString Units;
    QVariantList Ships;
    QString ShipsTitle;
    QVariantList Cargo;
    QString CargoTitle;
    bool CanRecall = false;
    bool CanMessage = false;
    bool CanSpy = false;
    bool CanUnite = false;
};

}  // namespace zorna
