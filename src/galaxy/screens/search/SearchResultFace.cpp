#include "galaxy/screens/search/SearchResultFace.h"

#include "core/formatting/Coordinates.h"
#include "core/formatting/Numbers.h"
#include "core/localization/ILocalizationProvider.h"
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

SearchResultFace::SearchResultFace(const AllianceSearchResult& found)
    : Person(found.Name, {})
    , Detail(QString::fromStdString(
          ILocalizationProvider::Current().LocalizeKey("Search.Members", {ToStringWithCulture(found.MemberCount)})))
    , IsAlliance(true)
    , Offer{found.Id, found.Name.NameWithoutFlag(), {ActionType::Apply}} {
    Person.SetAlliance(found.Tag);
    Person.SetPosition(found.Highscore ? found.Highscore->Position : 0);
    if (!found.Logo.empty()) {
        Logo = QVariant::fromValue(RemoteImageData(found.Logo, "", RemoteImageDataDomain::AllianceIcon));
    }
}

}  // namespace zorna

#include "moc_SearchResultFace.cpp"
