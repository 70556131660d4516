#pragma once

#include <QtQml/qqmlregistration.h>
#include <QVariant>

#include "ui/cells/people/AllianceFace.h"

namespace zorna {

struct AllianceInformation;

/// What the player's alliance is.
class AllianceSummary {
    Q_GADGET
    QML_VALUE_TYPE(allianceSummary)
    Q_PROPERTY(zorna::AllianceFace alliance READ GetAlliance)
    Q_PROPERTY(QVariant logo MEMBER Logo)
    Q_PROPERTY(QString className MEMBER ClassName)
    Q_PROPERTY(QString classSprite MEMBER ClassSprite)
    Q_PROPERTY(QString members MEMBER Members)
    Q_PROPERTY(QString founded MEMBER Founded)
    /// The player's own rank.
    Q_PROPERTY(QString rank MEMBER Rank)
    /// A page on the web; empty for none.
    Q_PROPERTY(QString homepage MEMBER Homepage)
    // Texts for a `WrittenText`
    Q_PROPERTY(QString news MEMBER News)
    Q_PROPERTY(QString about MEMBER About)

public:
    AllianceSummary() = default;
    bool operator==(const AllianceSummary&) const = default;
    AllianceSummary(const AllianceInformation& alliance, const std::string& ownRank);

    AllianceFace Alliance;
    QVariant Logo;
    QString ClassName;
    QString ClassSprite;
    QString Members;
    QString Founded;
    QString Rank;
    QString Homepage;
    QString News;
    QString About;

private:
    AllianceFace GetAlliance() const { return Alliance; }
};

}  // namespace zorna
