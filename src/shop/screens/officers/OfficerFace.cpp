#include "shop/screens/officers/OfficerFace.h"

#include "api/staticdata/records/StaticOfficer.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/Officers.h"
#include "core/formatting/Dates.h"
#include "core/localization/WordTables.h"
#include "core/time/ServerDateTime.h"
#include "shop/records/OfficerOffer.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {

OfficerFace::OfficerFace(const OfficerOffer& offer, const StaticOfficer& officer)
    : Id(static_cast<int>(offer.OfficerId))
    , Name(ToText(officer.Name))
    , Sprite(ToText(GetSpriteName(offer.OfficerId)))
    , Tone(offer.OfficerId == StaticOfficerType::CommandingStaff ? "premium" : "warning") {
    IsOnDuty = offer.Expires > ServerDateTime::UtcNow();
    Status = ToText(IsOnDuty ? WordTables::Text("Shop.Text.Active", {ToShortDateStringWithCulture(*offer.Expires)})
                             : WordTables::Text("Shop.Text.Inactive"));
}

}  // namespace zorna

#include "moc_OfficerFace.cpp"
