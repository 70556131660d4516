#include "shop/records/OfferedAction.h"

#include <algorithm>

#include "core/enums/EnumTexts.h"
#include "core/formatting/Dates.h"
#include "core/time/ServerDateTime.h"

namespace zorna {
namespace {

bool IsAboutPaying(const Technologies::NotPossibleReason& reason) {
    return reason.Reason == NotPossibleReason::MissingResources ||
           reason.Reason == NotPossibleReason::NotEnoughResources;
}

/// "Metal, Crystal"
std::string NamesOfMissing(const Technologies::NotPossibleReason& reason, const std::vector<Cost>& price) {
    std::vector<ResourceType> missing;
    std::ranges::transform(reason.MissingResources, std::back_inserter(missing), &PlayerResource::ResourceType);
    const bool isKnown = std::ranges::any_of(price, [](const Cost& cost) { return cost.Missing > 0; });
    for (const Cost& cost : price) {
        if (reason.MissingResources.empty() && (cost.Missing > 0 || !isKnown)) {
            missing.push_back(cost.Resource);
        }
    }
    std::string names;
    for (const ResourceType resource : missing) {
        names += (names.empty() ? "" : ", ") + Localize(resource);
    }
    return names;
}

}  // namespace

OfferedAction Offer(Localizable caption, std::vector<Cost> price, const NotPossibleReasons& reasons) {
    OfferedAction offer{std::move(caption), std::move(price), {}};
    std::erase_if(offer.Price, [](const Cost& cost) { return cost.Amount <= 0; });
    const auto refusal = std::ranges::find_if(
        reasons, [&](const auto& reason) { return offer.Price.empty() || !IsAboutPaying(reason); });
    if (refusal != reasons.end()) {
        offer.Refusal = TextOf(*refusal, offer.Price);
    }
    return offer;
}

Localizable TextOf(const Technologies::NotPossibleReason& reason, const std::vector<Cost>& price) {
    if (IsAboutPaying(reason)) {
        const std::string names = NamesOfMissing(reason, price);
        return names.empty() ? Localizable("LOCA_ALL_NOT_ENOUGH_RESOURCES")
                             : Localizable("General.Error.NotEnoughResources", {names});
    }
    if (reason.Reason == NotPossibleReason::ClassActivationCooldown) {
        return reason.Cooldown ? Localizable(GetLocaKey(reason.Reason),
                                     {ToDateInText(*reason.Cooldown, ServerDateTime::UtcNow())})
                               : Localizable(GetLocaKey(NotPossibleReason::Cooldown));
    }
    return {GetLocaKey(reason.Reason)};
}

}  // namespace zorna
