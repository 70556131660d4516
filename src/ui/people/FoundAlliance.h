#pragma once

#include <QVariant>

#include "ui/cells/people/AllianceFace.h"
#include "ui/people/OfferedActions.h"

namespace zorna {

struct AllianceSearchResult;

/// An alliance that a search has found, for an `AllianceRow`.
class FoundAlliance {
    Q_GADGET
    QML_VALUE_TYPE(foundAlliance)
    Q_PROPERTY(zorna::AllianceFace alliance READ GetAlliance)
    /// The number of members: `count` is "24" beside a sign, `members` is "24 members" for a player who cannot see the
    /// sign.
    Q_PROPERTY(QString count MEMBER Count)
    Q_PROPERTY(QString members MEMBER Members)
    /// The alliance's place in the highscore, such as "#12".
    Q_PROPERTY(QString position MEMBER Position)
    Q_PROPERTY(QVariant logo MEMBER Logo)
    Q_PROPERTY(zorna::OfferedActions offer READ GetOffer)

public:
    FoundAlliance() = default;
    bool operator==(const FoundAlliance&) const = default;
    explicit FoundAlliance(const AllianceSearchResult& found);

    AllianceFace Alliance;
    QString Count;
    QString Members;
    QString Position;
    QVariant Logo;
    OfferedActions Offer;

private:
    AllianceFace GetAlliance() const { return Alliance; }
    OfferedActions GetOffer() const { return Offer; }
};

}  // namespace zorna
