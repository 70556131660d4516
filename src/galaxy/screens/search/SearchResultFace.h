#pragma once

#include <QVariant>

#include "ui/cells/people/PersonFace.h"
#include "ui/cells/places/WorldFace.h"
#include "ui/people/OfferedActions.h"

namespace zorna {

struct AllianceSearchResult;
struct PlayerSearchResult;
struct SpaceObjectSearchResult;

/// What a row of the search shows, and what can be done with whom it shows.
class SearchResultFace {
    Q_GADGET
    QML_VALUE_TYPE(searchResult)
    Q_PROPERTY(zorna::PersonFace person READ GetPerson)
    Q_PROPERTY(QString detail MEMBER Detail)
    /// "[4:221:7]"; empty where nothing leads into the galaxy.
    Q_PROPERTY(QString place MEMBER Place)
    Q_PROPERTY(bool hasWorld MEMBER HasWorld)
    Q_PROPERTY(zorna::WorldFace world READ GetWorld)
    Q_PROPERTY(bool isAlliance MEMBER IsAlliance)
    Q_PROPERTY(QVariant logo MEMBER Logo)
    /// What can be done with him, or with the alliance.
    Q_PROPERTY(zorna::OfferedActions offer READ GetOffer)

public:
    SearchResultFace() = default;
    explicit SearchResultFace(const PlayerSearchResult& found);
    explicit SearchResultFace(const SpaceObjectSearchResult& found);
    explicit SearchResultFace(const AllianceSearchResult& found);

    PersonFace Person;
    QString Detail;
    QString Place;
    bool HasWorld = false;
    WorldFace World;
    bool IsAlliance = false;
    QVariant Logo;
    OfferedActions Offer;

private:
    PersonFace GetPerson() const { return Person; }
    WorldFace GetWorld() const { return World; }
    OfferedActions GetOffer() const { return Offer; }
};

}  // namespace zorna
