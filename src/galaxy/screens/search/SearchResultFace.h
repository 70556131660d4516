#pragma once

#include "ui/cells/people/PersonFace.h"
#include "ui/cells/places/WorldFace.h"
#include "ui/people/OfferedActions.h"

namespace zorna {

struct PlayerSearchResult;
struct SpaceObjectSearchResult;

/// What a row of the search shows, and what can be done with whom it shows.
class SearchResultFace {
    Q_GADGET
    QML_VALUE_TYPE(searchResult)
    Q_PROPERTY(zorna::PersonFace person MEMBER Person CONSTANT)
    Q_PROPERTY(QString detail MEMBER Detail)
    /// "[4:221:7]"
    Q_PROPERTY(QString place MEMBER Place)
    /// The row is about a planet or moon, not about a player.
    Q_PROPERTY(bool hasWorld MEMBER HasWorld)
    Q_PROPERTY(zorna::WorldFace world MEMBER World CONSTANT)
    /// What can be done with the player of this row.
    Q_PROPERTY(zorna::OfferedActions offer MEMBER Offer CONSTANT)

public:
    SearchResultFace() = default;
    bool operator==(const SearchResultFace&) const = default;
    explicit SearchResultFace(const PlayerSearchResult& found);
    explicit SearchResultFace(const SpaceObjectSearchResult& found);

    PersonFace Person;
    QString Detail;
    QString Place;
    bool HasWorld = false;
    WorldFace World;
    OfferedActions Offer;
};

}  // namespace zorna
