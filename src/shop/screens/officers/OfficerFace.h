#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>
#include <QString>

namespace zorna {

struct OfficerOffer;
struct StaticOfficer;

/// What is shown of an officer who can be hired.
class OfficerFace {
    Q_GADGET
    QML_VALUE_TYPE(officerFace)
    Q_PROPERTY(int id MEMBER Id)
    Q_PROPERTY(QString name MEMBER Name)
    Q_PROPERTY(QString sprite MEMBER Sprite)
    /// The theme's colour of his medal.
    Q_PROPERTY(QString tone MEMBER Tone)
    Q_PROPERTY(bool onDuty MEMBER IsOnDuty)
    /// "Until 24/01/2026", or that he is off duty.
    Q_PROPERTY(QString status MEMBER Status)

public:
    OfficerFace() = default;
    bool operator==(const OfficerFace&) const = default;
    OfficerFace(const OfficerOffer& offer, const StaticOfficer& officer);

    int Id = 0;
    QString Name;
    QString Sprite;
    QString Tone = "warning";
    QString Status;
    bool IsOnDuty = false;
};

}  // namespace zorna
