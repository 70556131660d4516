#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>
#include <QString>
#include <QVariant>

#include "social/records/Alliance.h"

namespace zorna {

/// An alliance that something names, and that an `AllianceLink` opens.
class AllianceFace {
    Q_GADGET
    QML_VALUE_TYPE(allianceFace)
    /// The name that the alliance has given itself: plain text.
    Q_PROPERTY(QString name MEMBER Name)
    Q_PROPERTY(QString tag MEMBER Tag)
    /// The sprite of the flag of its language, where the universe shows flags.
    Q_PROPERTY(QString flag MEMBER Flag)
    /// The language that the flag stands for.
    Q_PROPERTY(QString language READ Language)
    /// Whether there is an alliance.
    Q_PROPERTY(bool known READ IsKnown)

public:
    AllianceFace() = default;
    bool operator==(const AllianceFace&) const = default;
    explicit AllianceFace(const Alliance& alliance);

    Alliance Record;
    QString Name;
    QString Tag;
    QString Flag;

private:
    QString Language() const;
    bool IsKnown() const { return Record.Id != 0; }
};

/// The picture at an address that an alliance's leaders have typed; none when that is no address of the web.
QVariant LogoAt(const std::string& address);

}  // namespace zorna
