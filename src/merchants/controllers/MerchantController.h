#pragma once

#include "api/requests/Controller.h"
#include "core/enums/Resources.h"
#include "merchants/records/MerchantResponses.h"

namespace zorna {

class MerchantModel;
class PlanetController;
class PlanetModel;
class PlayerController;
class ResourcesModel;
class TechnologyModel;
class ZornaApiService;

/// Deals with the merchants of the current planet. By the time of a result, the models know what it changed.
class MerchantController final : public Controller {
public:
    MerchantController(ICancellationTokenFactory& tokens, ZornaApiService& api, MerchantModel& model,
        PlanetController& planets, PlayerController& players, const PlanetModel& planet,
        const TechnologyModel& technologies, const ResourcesModel& resources);

    // He takes one resource for the others.
    Observable<ResourceExchangeOfferResponse> GetExchangeOffers(ResourceType resource = ResourceType::Unknown);
    Observable<ResourceExchangeOfferResponse> RerollExchangeOffer();
    Observable<ResourceExchangeOfferResponse> CallExchangeMerchant(ResourceType resource);
    Observable<ResourceExchangeTradeResponse> ExchangeResources(const std::vector<ResourceAmount>& resources);

    // He takes ships, defences and missiles. Of too many, those that were chosen last give way.
    /// An empty offer says that a bargain was paid for, but not what has come of it.
    Observable<ScrapMerchantOfferResponse> GetOffer(
        const std::vector<TechnologyAmountMapper>& technologies, bool bargain, std::int64_t lastTechId);
    Observable<ScrapMerchantOfferResponse> ScrapTechnologies(
        const std::vector<TechnologyAmountMapper>& technologies, std::int64_t lastTechId);

    // He has one item.
    Observable<ImportExportMerchantResponse> GetImportExportMerchant();
    Observable<ImportExportMerchantBuyActionsResponse> BuyImportExportMerchantItem(
        const ImportExportMerchantSettlement& payment);
    /// For another one.
    Observable<ImportExportMerchantBuyActionsResponse> BargainImportExportMerchantItem();
    Observable<ImportExportMerchantBuyActionsResponse> ClaimImportExportMerchantItem();

private:
    template <class R>
    using Bought = SuccessOrError<std::optional<typename R::SuccessType>>;
    template <class R>
    Observable<Bought<R>> LookAtPurchase(std::int64_t before, std::function<Observable<R>()> read);
    RequestContinuation UpdatePlayer();
    RequestBuilder<ResourceExchangeOfferResponse> AskExchange(std::function<ApiTask(std::stop_token)> call);
    Observable<ResourceExchangeOfferResponse> PayExchange(std::function<ApiTask(std::stop_token)> call);
    RequestBuilder<ScrapMerchantOfferResponse> AskScrap(std::function<ApiTask(std::stop_token)> call);
    RequestBuilder<ImportExportMerchantBuyActionsResponse> AskImportExport(
        std::function<ApiTask(std::stop_token)> call, RequestContinuation next = {});

    ZornaApiService& m_api;
    MerchantModel& m_model;
    PlanetController& m_planets;
    PlayerController& m_players;
    const PlanetModel& m_planet;
    const TechnologyModel& m_technologies;
    const ResourcesModel& m_resources;
};

}  // namespace zorna
