#include "ui/people/FoundAlliance.h"

#include "core/enums/Players.h"
#include "core/formatting/Numbers.h"
#include "core/localization/ILocalizationProvider.h"
#include "galaxy/records/SearchResults.h"

namespace zorna {

FoundAlliance::FoundAlliance(const AllianceSearchResult& found)
    : Alliance(found)
    , Count(QString::fromStdString(ToStringWithCulture(found.MemberCount)))
    , Members(QString::fromStdString(
          ILocalizationProvider::Current().LocalizeKey("Search.Members", {ToStringWithCulture(found.MemberCount)})))
    , Logo(LogoAt(found.Logo))
    , Offer{found.Id, found.Name.NameWithoutFlag(), {ActionType::Apply}} {
    if (found.Highscore && found.Highscore->Position > 0) {
        Position = QString::fromStdString("#" + ToStringWithCulture(found.Highscore->Position));
    }
}

}  // namespace zorna

#include "moc_FoundAlliance.cpp"
