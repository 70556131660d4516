#pragma once

#include <QtQml/qqmlregistration.h>
#include <QString>
#include <QVariant>

#include "player/records/Player.h"

namespace zorna {

struct SpaceObject;

/// What `World` and `OwnWorld` show of a planet, a moon or a debris field.
class WorldFace {
    Q_GADGET
    QML_VALUE_TYPE(worldFace)
    /// The name of the picture that the client draws; empty without one.
    Q_PROPERTY(QString look MEMBER Look)
    /// A picture that the owner has won, in place of the look.
    Q_PROPERTY(QVariant skin MEMBER Skin)
    /// The sprite that stands for the kind of place.
    Q_PROPERTY(QString kind MEMBER Kind)
    Q_PROPERTY(QString name MEMBER Name)
    /// "[4:221:7]"
    Q_PROPERTY(QString place MEMBER Place)
    Q_PROPERTY(bool building MEMBER IsBuilding)
    Q_PROPERTY(bool attacked MEMBER IsAttacked)
    /// Somebody was there within the last minutes.
    Q_PROPERTY(bool active MEMBER IsActive)
    /// How many minutes ago somebody was last there.
    Q_PROPERTY(QString idle MEMBER Idle)
    /// What the picture and the signs on it say, in words.
    Q_PROPERTY(QString marks READ Marks)

public:
    WorldFace() = default;
    bool operator==(const WorldFace&) const = default;
    explicit WorldFace(const BasicSpaceObject& spaceObject);
    /// One of the player's own planets or moons, with what goes on there.
    explicit WorldFace(const Player::SpaceObject& spaceObject);
    /// A planet or moon in the galaxy, with what others see of its owner's doings.
    explicit WorldFace(const SpaceObject& spaceObject);
    QString Marks() const;

    QString Look;
    QVariant Skin;
    QString Kind = "planet";
    QString Name;
    QString Place;
    bool IsBuilding = false;
    bool IsAttacked = false;
    bool HasWreckField = false;
    bool IsActive = false;
    QString Idle;
};

/// The look of a planet: the nearer to its star, the hotter. It follows from the place, as not every record tells the
/// temperature, but the planet has to look the same wherever it is shown.
std::string LookOf(const BasicSpaceObject& spaceObject);

}  // namespace zorna
