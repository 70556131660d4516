#include "account/records/VadPromotion.h"

#include "core/enums/EnumTable.h"
#include "core/json/Record.h"
#include "core/json/TimeForms.h"

namespace zorna {

template <>
const EnumTable& TableOf<PromotionType>() {
    using enum PromotionType;
    static const EnumTable table(Unknown,
        {
            {News, "News", {.locaKey = "PROMO_TYPE_NEWS"}},
            {Sale, "Sale", {.locaKey = "PROMO_TYPE_SALE"}},
            {Information, "Information", {.locaKey = "PROMO_TYPE_INFORMATION"}},
            {Misc, "Misc", {.locaKey = "PROMO_TYPE_MISC"}},
            {Unknown, "Unknown", {.locaKey = "PROMO_TYPE_DEFAULT"}},
        });
    return table;
}

template <>
const RecordTable& Wire<VadPromotionProperties>() {
    static const RecordTable table = TableFor<VadPromotionProperties>({
        {"header", &VadPromotionProperties::Title},
        {"image", &VadPromotionProperties::ImageUri},
        {"text", &VadPromotionProperties::Text},
        {"link", &VadPromotionProperties::Link},
        {"category", &VadPromotionProperties::Catergory},
    });
    return table;
}

template <>
const RecordTable& Wire<VadPromotion>() {
    static const RecordTable table = TableFor<VadPromotion>({
        {"type", &VadPromotion::Type},
        {"priority", &VadPromotion::Priority},
        {"startTime", &VadPromotion::StartTime},
        {"endTime", &VadPromotion::EndTime},
        {"properties", &VadPromotion::Properties},
    });
    return table;
}

bool VadPromotion::HasValidProperties() const {
    return Properties && !Properties->Title.empty() && !Properties->ImageUri.empty() && !Properties->Text.empty() &&
           !Properties->Link.empty();
}

}  // namespace zorna
