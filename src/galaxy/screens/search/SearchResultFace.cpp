#include "galaxy/screens/search/SearchResultFace.h"

#include <algorithm>

#include "core/formatting/Coordinates.h"
#include "core/formatting/Numbers.h"
#include "core/localization/ILocalizationProvider.h"
#include "galaxy/records/SearchResults.h"

namespace zorna {
namespace {

bool Offers(const std::vector<ActionType>& actions, ActionType action) {
    return std::ranges::find(actions, action) != actions.end();
}

}  // namespace

SearchResultFace::SearchResultFace(const PlayerSearchResult& found)
    : Id(found.Player.Id)
    , Name(found.Player.Name.NameWithoutFlag())
    , Person(found.Player)
    , CanWrite(Offers(found.Actions, ActionType::Message))
    , CanAsk(Offers(found.Actions, ActionType::BuddyRequest)) {
    if (found.SpaceObject) {
        Detail = QString::fromStdString(found.SpaceObject->Name);
        Place = QString::fromStdString(FormatWithBrackets(found.SpaceObject->Coordinates));
    }
}

SearchResultFace::SearchResultFace(const SpaceObjectSearchResult& found)
    : Id(found.SpaceObject.Owner.Id)
    , Name(found.SpaceObject.Owner.Name.NameWithoutFlag())
    , Person(found.SpaceObject.Owner)
    , Detail(QString::fromStdString(found.SpaceObject.Name))
    , Place(QString::fromStdString(FormatWithBrackets(found.SpaceObject.Coordinates)))
    , HasWorld(true)
    , World(static_cast<const BasicSpaceObject&>(found.SpaceObject)) {
    const bool isPlayer = found.SpaceObject.Owner.Type == PlayerType::Player;
    CanWrite = isPlayer && Offers(found.Actions, ActionType::Message);
    CanAsk = isPlayer && Offers(found.Actions, ActionType::BuddyRequest);
}

SearchResultFace::SearchResultFace(const AllianceSearchResult& found)
    : Id(found.Id)
    , Name(found.Name.NameWithoutFlag())
    , Person(found.Name, {})
    , Detail(QString::fromStdString(
          ILocalizationProvider::Current().LocalizeKey("Search.Members", {ToStringWithCulture(found.MemberCount)})))
    , IsAlliance(true)
    , CanApply(true) {
    Person.SetAlliance(found.Tag);
    Person.SetPosition(found.Highscore ? found.Highscore->Position : 0);
    if (!found.Logo.empty()) {
        Logo = QVariant::fromValue(RemoteImageData(found.Logo, "", RemoteImageDataDomain::AllianceIcon));
    }
}

}  // namespace zorna

#include "moc_SearchResultFace.cpp"
