#include "alliance/screens/overview/AllianceSummary.h"

#include "alliance/records/AllianceInformation.h"
#include "core/enums/EnumTexts.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Numbers.h"
#include "core/values/RemoteImageData.h"
#include "messages/reports/ReportTexts.h"
#include "ui/kit/links/WebAddress.h"

namespace zorna {

AllianceSummary::AllianceSummary(const AllianceInformation& alliance, const std::string& ownRank)
    : Alliance(alliance)
    , ClassName(QString::fromStdString(Localize(alliance.ClassId)))
    , ClassSprite(QString::fromStdString(GetSpriteName(alliance.ClassId)))
    , Members(QString::fromStdString(ToStringWithCulture(alliance.MemberCount)))
    , Founded(QString::fromStdString(ToShortDateStringWithCulture(alliance.CreationTime)))
    , Rank(QString::fromStdString(ownRank))
    , Homepage(ToWebAddress(alliance.ExternalUrl))
    , News(QString::fromStdString(ReportTexts::FromPlayer(alliance.InternalText)))
    , About(QString::fromStdString(ReportTexts::FromPlayer(alliance.ExternalText))) {
    if (const QString address = ToWebAddress(alliance.Logo); !address.isEmpty()) {
        Logo = QVariant::fromValue(RemoteImageData(address.toStdString(), "", RemoteImageDataDomain::AllianceIcon));
    }
}

}  // namespace zorna

#include "moc_AllianceSummary.cpp"
