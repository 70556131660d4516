#include "galaxy/screens/search/SearchResultFace.h"

#include "core/enums/Players.h"
#include "core/formatting/Coordinates.h"
#include "galaxy/records/SearchResults.h"

namespace zorna {
namespace {

/// Whom the player ignores can be heard again elsewhere, not from a search.
OfferedActions OfferOf(const auto& player, std::vector<ActionType> actions) {
    std::erase(actions, ActionType::Unignore);
    return {player.Id, player.Name.NameWithoutFlag(), std::move(actions)};
}

}  // namespace

SearchResultFace::SearchResultFace(const PlayerSearchResult& found)
    : Person(found.Player)
    , Offer(OfferOf(found.Player, found.Actions)) {
    if (found.SpaceObject) {
        Detail = QString::fromStdString(found.SpaceObject->Name);
        Place = QString::fromStdString(FormatWithBrackets(found.SpaceObject->Coordinates));
    }
}

SearchResultFace::SearchResultFace(const SpaceObjectSearchResult& found)
    : Person(found.SpaceObject.Owner)
    , Detail(QString::fromStdString(found.SpaceObject.Name))
    , Place(QString::fromStdString(FormatWithBrackets(found.SpaceObject.Coordinates)))
    , HasWorld(true)
    , World(static_cast<const BasicSpaceObject&>(found.SpaceObject)) {
    if (const auto& owner = found.SpaceObject.Owner; owner.Type == PlayerType::Player) {
        Offer = OfferOf(owner, found.Actions);
    }
}

}  // namespace zorna

#include "moc_SearchResultFace.cpp"
