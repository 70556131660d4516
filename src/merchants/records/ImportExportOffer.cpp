#include "merchants/records/ImportExportOffer.h"

#include <algorithm>

#include "api/staticdata/IdConverters.h"
#include "core/enums/EnumTable.h"
#include "core/enums/RefusalReasons.h"
#include "core/enums/Resources.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const EnumTable& TableOf<ResourceSettlementType>() {
    using enum ResourceSettlementType;
    static const EnumTable table(Unknown,
        {
            {PlayerResource, "PlayerResource", {.wire = "playerResource"}},
            {SpaceObjectResource, "SpaceObjectResource", {.wire = "spaceObjectResource"}},
            {Unknown, "Unknown"},
        });
    return table;
}

template <>
const EnumTable& TableOf<ImportExportActionType>() {
    using enum ImportExportActionType;
    static const EnumTable table(Unknown,
        {{Bargain, "Bargain", {.wire = "bargain"}}, {TakeItem, "TakeItem", {.wire = "takeItem"}},
            {Unknown, "Unknown", {.wire = "unknown"}}});
    return table;
}

template <>
const RecordTable& Wire<MerchantImportExportBuyAction>() {
    using T = MerchantImportExportBuyAction;
    static const RecordTable table = TableFor<T>({
        {"type", &T::Type},
        {"notPossibleReasons", &T::NotPossibleReasons, SkipNull()},
        {"costs", &T::Costs, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<MerchantImportExportBuyActions>() {
    using T = MerchantImportExportBuyActions;
    static const RecordTable table = TableFor<T>({
        {"itemId", &T::Item, ItemConverter::IgnoreDefaultId()},
        {"newOffer", &T::NewOffer},
        {"actions", &T::Actions, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<MerchantImportExportOffer>() {
    using T = MerchantImportExportOffer;
    static const RecordTable table = TableFor<T>({
        {"price", &T::Price},
        {"itemId", &T::Item, ItemConverter::IgnoreDefaultId()},
        {"hasBought", &T::HasBought},
        {"gotItem", &T::GotItem},
        {"resourceMultiplier", &T::ResourceMultiplier, SkipNull()},
        {"maxBargainCount", &T::MaxBargainCount, SkipNull()},
        {"remainingBargainCount", &T::RemainingBargainCount, SkipNull()},
        {"exchangeCost", &T::ExchangeCost, FieldOption::LeaveOutWhenAbsent},
    });
    return table;
}

template <>
const RecordTable& Wire<MerchantPayment>() {
    using T = MerchantPayment;
    static const RecordTable table = TableFor<T>({
        {"type", &T::Type},
        {"resource", &T::Resource},
        {"amount", &T::Amount},
        {"spaceObjectId", &T::SpaceObjectId, FieldOption::LeaveOutWhenAbsent},
    });
    return table;
}

template <>
const RecordTable& Wire<ImportExportMerchantSettlement>() {
    using T = ImportExportMerchantSettlement;
    static const RecordTable table = TableFor<T>({{"resources", &T::MerchantPayments}});
    return table;
}

MerchantImportExportOffer MerchantImportExportOffer::After(const MerchantImportExportBuyActions& swapped) const {
    MerchantImportExportOffer offer = *this;
    offer.Item = swapped.Item;
    const auto next =
        std::ranges::find(swapped.Actions, ImportExportActionType::Bargain, &MerchantImportExportBuyAction::Type);
    if (next == swapped.Actions.end()) {
        return offer;
    }
    const bool isLast = Contains(next->NotPossibleReasons, NotPossibleReason::NoBargainLeft);
    offer.RemainingBargainCount = isLast ? 0 : std::max(1, RemainingBargainCount - 1);
    const auto price = std::ranges::find(next->Costs, ResourceType::DarkMatter, &Cost::Resource);
    offer.ExchangeCost =
        price != next->Costs.end() ? std::optional(ResourceAmount{ResourceType::DarkMatter, price->Amount})
                                   : std::nullopt;
    return offer;
}

}  // namespace zorna
