#pragma once

#include <QVariantList>

#include "fleet/models/FleetGroup.h"
#include "ui/cells/places/WorldFace.h"

namespace zorna {

/// What the list shows of a fleet under way, except for its times.
class FleetFace {
    Q_GADGET
    QML_VALUE_TYPE(fleetFace)
    /// The sign of the fleet's mission, and the key of its name.
    Q_PROPERTY(QString sprite MEMBER Sprite)
    Q_PROPERTY(QString missionKey MEMBER MissionKey)
    Q_PROPERTY(int mission MEMBER Mission)
    /// The mission in words, with what colour and direction say of it: "Attack, under attack", "Transport, return".
    Q_PROPERTY(QString words MEMBER Words)
    /// What the time counts of a fleet that has arrived and stays: "Holding time". Empty for one that flies.
    Q_PROPERTY(QString stay MEMBER Stay)
    /// The theme's colour that says whose side the fleet is on.
    Q_PROPERTY(QString tone MEMBER Tone)
    Q_PROPERTY(bool hostile MEMBER IsHostile)
    Q_PROPERTY(bool returning MEMBER IsReturning)
    Q_PROPERTY(zorna::WorldFace from MEMBER From CONSTANT)
    Q_PROPERTY(zorna::WorldFace to MEMBER To CONSTANT)
    /// The owner of the fleet, where another player helps this one.
    Q_PROPERTY(QString player MEMBER Player)
    /// How many ships, also in words: "120 ships"; empty when that is not known.
    Q_PROPERTY(QString units MEMBER Units)
    Q_PROPERTY(QString unitsInWords MEMBER UnitsInWords)
    /// `UnitFace` each, and a title with the number of all ships.
    Q_PROPERTY(QVariantList ships MEMBER Ships)
    Q_PROPERTY(QString shipsTitle MEMBER ShipsTitle)
    Q_PROPERTY(QVariantList cargo MEMBER Cargo)
    Q_PROPERTY(QString cargoTitle MEMBER CargoTitle)
    // What the player may do with the fleet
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
    QString Words;
    QString Stay;
    QString Tone = "chosen";
    bool IsHostile = false;
    bool IsReturning = false;
    WorldFace From;
    WorldFace To;
    QString Player;
    QString Units;
    QString UnitsInWords;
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
