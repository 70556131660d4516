#include "galaxy/screens/search/SearchResultFace.h"

#include "core/formatting/Coordinates.h"
#include "galaxy/records/SearchResults.h"

namespace zorna {
SearchResultFace::SearchResultFace(const PlayerSearchResult& found)
    : Person(found.Player)
    , Offer{found.Player.Id, found.Player.Name.NameWithoutFlag(), found.Actions} {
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
        Offer = {owner.Id, owner.Name.NameWithoutFlag(), found.Actions};
    }
}

}  // namespace zorna

#include "moc_SearchResultFace.cpp"
