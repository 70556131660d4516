#include "alliance/screens/overview/AllianceSummary.h"

#include "alliance/records/AllianceInformation.h"
#include "core/enums/Classes.h"
#include "core/enums/EnumTexts.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Numbers.h"
#include "ui/kit/links/WebAddress.h"

namespace zorna {

AllianceSummary::AllianceSummary(const AllianceInformation& alliance, const std::string& ownRank)
    : Alliance(alliance)
    , Logo(LogoAt(alliance.Logo))
    , ClassName(QString::fromStdString(Localize(alliance.ClassId)))
    , ClassSprite(QString::fromStdString(GetSpriteName(alliance.ClassId)))
    , Members(QString::fromStdString(ToStringWithCulture(alliance.MemberCount)))
    , Founded(QString::fromStdString(ToShortDateStringWithCulture(alliance.CreationTime)))
    , Rank(QString::fromStdString(ownRank))
    , Homepage(LinkTo(alliance.ExternalUrl))
    , News(QString::fromStdString(alliance.InternalText))
    , About(QString::fromStdString(alliance.ExternalText)) {}

}  // namespace zorna

#include "moc_AllianceSummary.cpp"
