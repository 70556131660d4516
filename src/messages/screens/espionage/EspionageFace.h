#pragma once

#include <QtQml/qqmlregistration.h>
#include <QVariant>

#include "ui/cells/people/PersonFace.h"

namespace zorna {

struct Message;
struct MessageBody;

/// One thing that probes look for: units, buildings or debris.
class EspionageSectionFace {
    Q_GADGET
    QML_VALUE_TYPE(espionageSection)
    Q_PROPERTY(QString titleKey MEMBER TitleKey)
    /// `unitFace` each.
    Q_PROPERTY(QVariantList units MEMBER Units)
    /// False when the probes have not seen this part.
    Q_PROPERTY(bool known MEMBER IsKnown)

public:
    bool operator==(const EspionageSectionFace&) const = default;
    QString TitleKey;
    QVariantList Units;
    bool IsKnown = true;
};

/// An espionage report.
class EspionageFace {
    Q_GADGET
    QML_VALUE_TYPE(espionageReport)
    /// "Thule [4:221:6]"
    Q_PROPERTY(QString planet MEMBER Planet)
    Q_PROPERTY(zorna::PersonFace owner MEMBER Owner CONSTANT)
    Q_PROPERTY(QString place MEMBER Place)
    Q_PROPERTY(QString date MEMBER Date)
    // The class of the owner and that of his alliance, which may be empty.
    Q_PROPERTY(QString classSprite MEMBER ClassSprite)
    Q_PROPERTY(QString classKey MEMBER ClassKey)
    Q_PROPERTY(QString allianceSprite MEMBER AllianceSprite)
    Q_PROPERTY(QString allianceKey MEMBER AllianceKey)
    Q_PROPERTY(QString total MEMBER Total)
    // How many ships there are; "?" when that is not known.
    Q_PROPERTY(QString ships MEMBER Ships)
    Q_PROPERTY(QString defences MEMBER Defences)
    /// `resourceFace` each.
    Q_PROPERTY(QVariantList resources MEMBER Resources)
    Q_PROPERTY(int loot MEMBER Loot)
    Q_PROPERTY(int counterEspionage MEMBER CounterEspionage)
    /// `espionageSection` each.
    Q_PROPERTY(QVariantList sections MEMBER Sections)

public:
    EspionageFace() = default;
    bool operator==(const EspionageFace&) const = default;
    EspionageFace(const Message& message, bool hasLifeforms);

    QString Planet;
    PersonFace Owner;
    QString Place;
    QString Date;
    QString ClassSprite;
    QString ClassKey;
    QString AllianceSprite;
    QString AllianceKey;
    QString Total;
    QString Ships;
    QString Defences;
    QVariantList Resources;
    int Loot = 0;
    int CounterEspionage = 0;
    QVariantList Sections;

private:
    void ShowResources(const MessageBody& body, bool hasLifeforms);
};

}  // namespace zorna
