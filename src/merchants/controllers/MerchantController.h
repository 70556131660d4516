#pragma once

#include "api/requests/AnswersInOrder.h"
#include "api/requests/Controller.h"
#include "api/requests/OrdersAsShown.h"
#include "core/enums/Unknown.h"
#include "merchants/records/MerchantResponses.h"

namespace zorna {

class INetworkProvider;
class MerchantEndpoints;
class MerchantModel;
class PlanetController;
class PlanetModel;
class PlayerController;
class TechnologyModel;

/// Gives orders to the merchants of the current planet. When a result arrives, the models have been updated. What costs
/// something is ordered only at the price that the player has seen: the offer `shown` is read again first, and if it
/// has changed, he is told and decides again.
class MerchantController final : public Controller {
public:
    MerchantController(ICancellationTokenFactory& tokens, MerchantEndpoints& api, MerchantModel& model,
        PlanetController& planets, PlayerController& players, const PlanetModel& planet,
        const TechnologyModel& technologies, INetworkProvider& network);

    // The exchange merchant, who takes one resource for the others
    Observable<ResourceExchangeOfferResponse> GetExchangeOffers(ResourceType resource = kUnknown<ResourceType>);
    Observable<ResourceExchangeOfferResponse> RerollExchangeOffer(const ResourceExchangeOffer& shown);
    Observable<ResourceExchangeOfferResponse> CallExchangeMerchant(
        ResourceType resource, const ResourceExchangeOffer& shown);
    Observable<ResourceExchangeTradeResponse> ExchangeResources(
        const std::vector<ResourceAmount>& resources, const ResourceExchangeOffer& shown);

    // The scrap merchant, who takes ships, defences and missiles. If they are too many, he takes fewer of `lastTechId`
    Observable<ScrapMerchantOfferResponse> GetOffer(
        const std::vector<TechnologyAmountMapper>& technologies, std::int64_t lastTechId);
    Observable<ScrapMerchantOfferResponse> Bargain(const std::vector<TechnologyAmountMapper>& technologies,
        std::int64_t lastTechId, const ScrapMerchantOffer& shown);
    Observable<ScrapMerchantOfferResponse> ScrapTechnologies(const std::vector<TechnologyAmountMapper>& technologies,
        std::int64_t lastTechId, const ScrapMerchantOffer& shown);

    // The import/export merchant, who has one item
    Observable<ImportExportMerchantResponse> GetImportExportMerchant();
    Observable<ImportExportMerchantBuyActionsResponse> BuyImportExportMerchantItem(
        const ImportExportMerchantSettlement& payment, const MerchantImportExportOffer& shown);
    /// Bargains for another item.
    Observable<ImportExportMerchantBuyActionsResponse> BargainImportExportMerchantItem(
        const MerchantImportExportOffer& shown);
    Observable<ImportExportMerchantBuyActionsResponse> ClaimImportExportMerchantItem(
        const MerchantImportExportOffer& shown);

private:
    template <class R>
    using Found = SuccessOrError<std::optional<typename R::SuccessType>>;
    /// Reads a merchant's offer again, and finds it if it `isOther` than before: then the order was carried out.
    template <class R, class Change>
    std::function<Observable<Found<R>>()> FindOther(std::function<Observable<R>()> read, Change isOther);
    RequestContinuation UpdatePlayer();
    Observable<ResourceExchangeOfferResponse> PayExchange(
        std::function<ApiTask(std::stop_token)> call, const ResourceExchangeOffer& shown);
    std::function<Fate()> AreGone(const std::vector<TechnologyAmountMapper>& technologies) const;
    RequestBuilder<ImportExportMerchantBuyActionsResponse> AskImportExport(
        std::function<ApiTask(std::stop_token)> call, RequestContinuation next = {});

    MerchantEndpoints& m_api;
    MerchantModel& m_model;
    PlanetController& m_planets;
    PlayerController& m_players;
    const PlanetModel& m_planet;
    const TechnologyModel& m_technologies;
    INetworkProvider& m_network;
    AnswersInOrder m_exchangeAnswers;
    AnswersInOrder m_importAnswers;
    OrdersAsShown m_orders;
};

}  // namespace zorna
