#pragma once

#include <QtQml/qqmlregistration.h>
#include <QVariant>

#include "ui/cells/people/PersonFace.h"

namespace zorna {

struct BodyFleet;
struct CombatTechnology;
struct Message;
struct MessageBody;
namespace Combat {
struct Result;
}

/// Ships or defences of one kind in a fight.
class ShipStatistics {
    Q_GADGET
    QML_VALUE_TYPE(shipStatistics)
    /// A `unitFace`.
    Q_PROPERTY(QVariant unit MEMBER Unit)
    Q_PROPERTY(QString lost MEMBER Lost)
    Q_PROPERTY(QString left MEMBER Left)

public:
    ShipStatistics() = default;
    bool operator==(const ShipStatistics&) const = default;
    explicit ShipStatistics(const CombatTechnology& unit);

    QVariant Unit;
    QString Lost;
    QString Left;
};

class CombatGroupFace {
    Q_GADGET
    QML_VALUE_TYPE(combatGroup)
    Q_PROPERTY(QString titleKey MEMBER TitleKey)
    /// `shipStatistics` each.
    Q_PROPERTY(QVariantList units MEMBER Units)

public:
    bool operator==(const CombatGroupFace&) const = default;
    QString TitleKey;
    QVariantList Units;
};

/// One fleet of a fight.
class CombatantFace {
    Q_GADGET
    QML_VALUE_TYPE(combatant)
    /// "Attacker Ravenna"
    Q_PROPERTY(QString headline MEMBER Headline)
    Q_PROPERTY(QString planet MEMBER Planet)
    /// "[4:221:7]"
    Q_PROPERTY(QString place MEMBER Place)
    Q_PROPERTY(bool attacker MEMBER IsAttacker)
    /// The fleet is the player's own, so there is nothing to do with it.
    Q_PROPERTY(bool own MEMBER IsOwn)
    Q_PROPERTY(bool canWrite MEMBER CanWrite)
    /// Empty for a player without a class.
    Q_PROPERTY(QString classKey MEMBER ClassKey)
    Q_PROPERTY(QString weapons MEMBER Weapons)
    Q_PROPERTY(QString shields MEMBER Shields)
    Q_PROPERTY(QString armour MEMBER Armour)
    /// `combatGroup` each.
    Q_PROPERTY(QVariantList groups MEMBER Groups)

public:
    CombatantFace() = default;
    bool operator==(const CombatantFace&) const = default;
    CombatantFace(const BodyFleet& fleet, const std::vector<CombatTechnology>& units, std::int64_t playerId);

    QString Headline;
    QString Planet;
    QString Place;
    bool IsAttacker = false;
    bool IsOwn = false;
    bool CanWrite = false;
    QString ClassKey;
    QString Weapons;
    QString Shields;
    QString Armour;
    QVariantList Groups;
};

/// One side in the brief.
class CombatSideFace {
    Q_GADGET
    QML_VALUE_TYPE(combatSide)
    Q_PROPERTY(QString name MEMBER Name)
    Q_PROPERTY(QString lost MEMBER Lost)
    /// The losses of this side, from 0 to 1 as a share of the heavier ones.
    Q_PROPERTY(double share MEMBER Share)
    /// Further facts, as markup.
    Q_PROPERTY(QStringList facts MEMBER Facts)
    /// This side has won, which the losses say to the eye.
    Q_PROPERTY(bool hasWon MEMBER HasWon)

public:
    bool operator==(const CombatSideFace&) const = default;
    QString Name;
    QString Lost;
    double Share = 0;
    QStringList Facts;
    bool HasWon = false;
};

/// A line of the table of loot and debris.
class CombatGoodsFace {
    Q_GADGET
    QML_VALUE_TYPE(combatGoods)
    Q_PROPERTY(QString titleKey MEMBER TitleKey)
    /// "1,200,000 · 20 × Recycler"
    Q_PROPERTY(QString detail MEMBER Detail)
    /// The amounts in the order of the table's resources.
    Q_PROPERTY(QStringList amounts MEMBER Amounts)
    /// The line tells of what is there now.
    Q_PROPERTY(bool bright MEMBER IsBright)

public:
    bool operator==(const CombatGoodsFace&) const = default;
    QString TitleKey;
    QString Detail;
    QStringList Amounts;
    bool IsBright = false;
};

/// A combat report.
class CombatFace {
    Q_GADGET
    QML_VALUE_TYPE(combatReport)
    Q_PROPERTY(QString planet MEMBER Planet)
    Q_PROPERTY(QString place MEMBER Place)
    Q_PROPERTY(zorna::PersonFace owner MEMBER Owner CONSTANT)
    Q_PROPERTY(int attackers MEMBER Attackers)
    Q_PROPERTY(QString date MEMBER Date)
    Q_PROPERTY(zorna::CombatSideFace attacker MEMBER Attacker CONSTANT)
    Q_PROPERTY(zorna::CombatSideFace defender MEMBER Defender CONSTANT)
    /// The sprites of the table's resources, and their names.
    Q_PROPERTY(QStringList resources MEMBER Resources)
    Q_PROPERTY(QStringList resourceNames MEMBER ResourceNames)
    /// `combatGoods` each.
    Q_PROPERTY(QVariantList goods MEMBER Goods)
    /// `combatant` each, the attackers first.
    Q_PROPERTY(QVariantList fleets MEMBER Fleets)
    /// How the fight went, in sentences of markup.
    Q_PROPERTY(QStringList course MEMBER Course)

public:
    CombatFace() = default;
    bool operator==(const CombatFace&) const = default;
    /// The fleets of the report, the attackers first. Those of neither side are left out.
    static std::vector<const BodyFleet*> InOrder(const MessageBody& body);
    explicit CombatFace(const Message& message);

    QString Planet;
    QString Place;
    PersonFace Owner;
    int Attackers = 0;
    QString Date;
    CombatSideFace Attacker;
    CombatSideFace Defender;
    QStringList Resources;
    QStringList ResourceNames;
    QVariantList Goods;
    QVariantList Fleets;
    QStringList Course;

private:
    void ShowSides(const Combat::Result& result);
    void ShowGoods(const Combat::Result& result);
};

}  // namespace zorna
