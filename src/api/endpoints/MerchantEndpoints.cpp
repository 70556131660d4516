#include "api/endpoints/MerchantEndpoints.h"

#include "api/endpoints/Path.h"
#include "api/requests/JsonBodies.h"
#include "core/enums/Resources.h"

namespace zorna {

ApiTask MerchantEndpoints::GetImportExportMerchant(std::stop_token ct) {
    return Get("player/me/importExport", std::move(ct));
}

ApiTask MerchantEndpoints::PostBargainImportExportMerchant(std::stop_token ct) {
    return PostHere("player/me/importExport/item/bargain", {}, std::move(ct), Purpose::Deal);
}

ApiTask MerchantEndpoints::PostClaimImportExportMerchant(std::stop_token ct) {
    return PostHere("player/me/importExport/item/claim", {}, std::move(ct), Purpose::Deal);
}

ApiTask MerchantEndpoints::PostBuyImportExportMerchant(RequestBody payload, std::stop_token ct) {
    return PostHere("player/me/importExport/item/buy", std::move(payload), std::move(ct), Purpose::Deal);
}

ApiTask MerchantEndpoints::PostGetScrapMerchantOffer(const std::vector<TechnologyAmountMapper>& technologies,
    bool bargain, std::int64_t lastTechId, std::stop_token ct) {
    return Post("player/me/spaceObject/current/scrapMerchant",
        JsonObject{{"bargain", bargain}, {"lastTechId", lastTechId}, {"technologies", technologies}}, std::move(ct),
        bargain ? Purpose::Deal : Purpose::Ask);
}

ApiTask MerchantEndpoints::PostScrapTechnologies(
    const std::vector<TechnologyAmountMapper>& technologies, std::int64_t lastTechId, std::stop_token ct) {
    return Post("player/me/spaceObject/current/scrapMerchant/use",
        JsonObject{{"lastTechId", lastTechId}, {"technologies", technologies}}, std::move(ct), Purpose::Deal);
}

ApiTask MerchantEndpoints::GetExchangeOffer(ResourceType resource, std::stop_token ct) {
    std::string path = "player/me/spaceObject/current/resources/exchange";
    if (resource != ResourceType::Unknown) {
        path += Path("?resource={}", resource);
    }
    return Get(std::move(path), std::move(ct));
}

ApiTask MerchantEndpoints::PostRerollExchangeRatios(std::stop_token ct) {
    return Post("player/me/spaceObject/current/resources/exchange/reroll", {}, std::move(ct), Purpose::Deal);
}

ApiTask MerchantEndpoints::PostExchangeResources(const std::vector<ResourceAmount>& resources, std::stop_token ct) {
    return Post("player/me/spaceObject/current/resources/exchange/trade", JsonObject{{"resources", resources}},
        std::move(ct), Purpose::Deal);
}

ApiTask MerchantEndpoints::PostCallResourceTrader(ResourceType resourceType, std::stop_token ct) {
    return Post("player/me/spaceObject/current/resources/exchange/call", JsonObject{{"resource", resourceType}},
        std::move(ct), Purpose::Deal);
}

}  // namespace zorna
