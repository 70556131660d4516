#include "shop/records/OfferedAction.h"

#include <algorithm>

#include "core/enums/EnumTexts.h"
#include "core/enums/RefusalReasons.h"
#include "core/enums/Resources.h"
#include "core/formatting/Dates.h"

namespace zorna {
namespace {

bool IsAboutPaying(const Technologies::NotPossibleReason& reason) {
    return reason.Reason == NotPossibleReason::MissingResources ||
           reason.Reason == NotPossibleReason::NotEnoughResources;
}

/// "Metal, Crystal"
std::string NamesOfMissing(const Technologies::NotPossibleReason& reason, const std::optional<Cost>& price) {
    std::string names = reason.MissingResources.empty() && price ? Localize(price->Resource) : "";
    for (const PlayerResource& missing : reason.MissingResources) {
        names += (names.empty() ? "" : ", ") + Localize(missing.ResourceType);
    }
    return names;
}

std::optional<Cost> PriceOf(const std::vector<Cost>& costs) {
    const auto premium = std::ranges::find(costs, ResourceType::DarkMatter, &Cost::Resource);
    const auto price = premium != costs.end() || costs.empty() ? premium : costs.end() - 1;
    return price != costs.end() && price->Amount > 0 ? std::optional(*price) : std::nullopt;
}

}  // namespace

OfferedAction Offer(Localizable caption, const std::vector<Cost>& costs, const NotPossibleReasons& reasons) {
    OfferedAction offer{std::move(caption), PriceOf(costs), {}};
    const auto refusal =
        std::ranges::find_if(reasons, [&](const auto& reason) { return !offer.Price || !IsAboutPaying(reason); });
    if (refusal != reasons.end()) {
        offer.Refusal = TextOf(*refusal, offer.Price);
    }
    return offer;
}

Localizable TextOf(const Technologies::NotPossibleReason& reason, const std::optional<Cost>& price) {
    if (IsAboutPaying(reason)) {
        const std::string names = NamesOfMissing(reason, price);
        return names.empty() ? Localizable("LOCA_ALL_NOT_ENOUGH_RESOURCES")
                             : Localizable("General.Error.NotEnoughResources", {names});
    }
    if (reason.Reason == NotPossibleReason::ClassActivationCooldown) {
        return reason.Cooldown
                   ? Localizable(GetLocaKey(reason.Reason), {ToLongDateTimeStringWithCulture(*reason.Cooldown)})
                   : Localizable(GetLocaKey(NotPossibleReason::Cooldown));
    }
    return {GetLocaKey(reason.Reason)};
}

}  // namespace zorna
