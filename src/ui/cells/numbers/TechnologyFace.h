#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>
#include <QString>

namespace zorna {

struct PlanetTechnology;

/// What `TechnologyTile` shows of a technology on one of the player's planets.
class TechnologyFace {
    Q_GADGET
    QML_VALUE_TYPE(technologyFace)
    Q_PROPERTY(QString sprite MEMBER Sprite)
    Q_PROPERTY(QString name MEMBER Name)
    /// The level, or the amount of a unit.
    Q_PROPERTY(QString level MEMBER Level)
    /// What is added to the level, with its colour: "(+2)".
    Q_PROPERTY(QString bonus MEMBER Bonus)
    /// Something else has to be built or researched first.
    Q_PROPERTY(bool locked MEMBER IsLocked)

public:
    TechnologyFace() = default;
    bool operator==(const TechnologyFace&) const = default;
    explicit TechnologyFace(const PlanetTechnology& technology);

    QString Sprite;
    QString Name;
    QString Level;
    QString Bonus;
    bool IsLocked = false;
};

}  // namespace zorna
