#include "planet/screens/construction/dialogs/CostPanel.h"

#include "api/staticdata/records/Technology.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/Resources.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Numbers.h"
#include "core/localization/ILocalizationProvider.h"
#include "planet/records/Cost.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {

CostPanel CostPanel::SetCost(ResourceType type, std::int64_t cost, bool isMissing) {
    PriceFace price(Cost{type, cost, isMissing ? cost : 0});
    // The row has the name of the resource already. The amount is written out, as whoever tears something down wants to
    // know exactly.
    price.Name.clear();
    price.Amount = ToText(cost);
    return {Localize(type), price};
}

CostPanel CostPanel::SetCost(const Static::Technology& technology, std::int64_t amount) {
    return {technology.Name, "-" + ToPercentWithCulture(static_cast<double>(amount))};
}

CostPanel CostPanel::SetDuration(const std::string& locaKey, Milliseconds duration) {
    return {ILocalizationProvider::Current().LocalizeKey(locaKey), FormatTimeSpan(duration)};
}

}  // namespace zorna

#include "moc_CostPanel.cpp"
