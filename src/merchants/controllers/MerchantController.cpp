#include "merchants/controllers/MerchantController.h"

#include <algorithm>

#include "api/endpoints/MerchantEndpoints.h"
#include "core/streams/Combine.h"
#include "core/streams/FirstOrNone.h"
#include "merchants/models/MerchantModel.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "player/controllers/PlayerController.h"
#include "shell/connectivity/WhenConnected.h"

namespace zorna {
namespace {

// All orders to one merchant share a name, so that he gets only one at a time
constexpr const char* kExchange = "exchange";
constexpr const char* kScrap = "scrap";
constexpr const char* kImportExport = "import and export";
/// An item can be claimed as soon as it is in sight, while the end of its purchase is still awaited.
constexpr const char* kClaim = "claim";

constexpr auto kAsFound = [](const auto& offer) { return offer; };

}  // namespace

MerchantController::MerchantController(ICancellationTokenFactory& tokens, MerchantEndpoints& api, MerchantModel& model,
    PlanetController& planets, PlayerController& players, const PlanetModel& planet,
    const TechnologyModel& technologies, INetworkProvider& network)
    : Controller(tokens)
    , m_api(api)
    , m_model(model)
    , m_planets(planets)
    , m_players(players)
    , m_planet(planet)
    , m_technologies(technologies)
    , m_network(network)
    , m_orders(
          tokens,
          [this] {
              m_players.UpdatePlayer();
              m_planets.UpdateCurrentPlanet();
          },
          [&planet] { return planet.CurrentSpaceObjectId(); }) {}

RequestContinuation MerchantController::UpdatePlayer() {
    return Then([this] { return m_players.UpdatePlayer(); });
}

/// Fails once the player has gone to another planet, whose merchants tell nothing of this offer.
template <class R, class Change>
std::function<Observable<MerchantController::Found<R>>()> MerchantController::FindOther(
    std::function<Observable<R>()> read, Change isOther) {
    return [=, this, planet = m_planet.CurrentSpaceObjectId()] {
        const Subject<Found<R>> found;
        const auto judge = [=, this](const SuccessOrError<>& place, const R& offer) -> Found<R> {
            if (!place.IsSuccess() || !offer.IsSuccess() || m_planet.CurrentSpaceObjectId() != planet) {
                return General::Error();
            }
            return isOther(offer.Success()) ? std::optional(offer.Success()) : std::nullopt;
        };
        const auto look = [=, this](Unit) {
            FirstOrNone(WhenAll(m_planets.UpdateCurrentPlanet(), read()))
                .Subscribe([=](const auto& seen) {
                    if (seen) {
                        found.OnNext(std::apply(judge, *seen));
                    }
                    found.OnCompleted();
                })
                .AddTo(m_lifetime);
        };
        WhenConnected(m_network).SubscribeOnce(look).AddTo(m_lifetime);
        return found;
    };
}

Observable<ResourceExchangeOfferResponse> MerchantController::GetExchangeOffers(ResourceType resource) {
    return Request<ResourceExchangeOfferResponse>(
        [=, this](std::stop_token ct) { return m_api.GetExchangeOffer(resource, std::move(ct)); })
        .StoreNewest(m_exchangeAnswers, m_model.ExchangeOffer)
        .Execute();
}

Observable<ResourceExchangeOfferResponse> MerchantController::PayExchange(
    std::function<ApiTask(std::stop_token)> call, const ResourceExchangeOffer& shown) {
    const auto isSame = [shown](const ResourceExchangeOffer& now) {
        return now.CallCost == shown.CallCost && now.Information == shown.Information &&
               now.PriceOf(ResourceExchangeActionType::Reroll) == shown.PriceOf(ResourceExchangeActionType::Reroll);
    };
    // The order is done when another merchant has come, or the same one with other rates.
    const auto isOther = [shown](const ResourceExchangeOffer& now) { return now.Information != shown.Information; };
    const auto read = [this] { return GetExchangeOffers(); };
    return m_orders.GiveHere<ResourceExchangeOfferResponse>(kExchange, read, isSame, [=, this](const auto& result) {
        Request<ResourceExchangeOfferResponse>(call)
            .template WithResponse<ResourceExchangeOffer>(201, UpdatePlayer())
            .RecognisedBy(FindOther<ResourceExchangeOfferResponse>(read, isOther), kAsFound)
            .StoreAt([this](const ResourceExchangeOfferResponse& response) {
                m_exchangeAnswers.Outdate();
                m_model.ExchangeOffer = response;
            })
            .OnDone([this](const ResourceExchangeOfferResponse& response) {
                if (response.Get<Merchants::Exchange::GamePlayError>() != nullptr) {
                    // The player may have paid for something on another device.
                    m_players.UpdatePlayer();
                }
            })
            .Execute(result);
    });
}

Observable<ResourceExchangeOfferResponse> MerchantController::RerollExchangeOffer(const ResourceExchangeOffer& shown) {
    return PayExchange([this](std::stop_token ct) { return m_api.PostRerollExchangeRatios(std::move(ct)); }, shown);
}

Observable<ResourceExchangeOfferResponse> MerchantController::CallExchangeMerchant(
    ResourceType resource, const ResourceExchangeOffer& shown) {
    return PayExchange(
        [=, this](std::stop_token ct) { return m_api.PostCallResourceTrader(resource, std::move(ct)); }, shown);
}

Observable<ResourceExchangeTradeResponse> MerchantController::ExchangeResources(
    const std::vector<ResourceAmount>& resources, const ResourceExchangeOffer& shown) {
    const auto isSame = [shown](const ResourceExchangeOffer& now) { return now.Information == shown.Information; };
    return m_orders.GiveHere<ResourceExchangeTradeResponse>(
        kExchange, [this] { return GetExchangeOffers(); }, isSame,
        [=, this](const auto& result) {
            Request<ResourceExchangeTradeResponse>(
                [=, this](std::stop_token ct) { return m_api.PostExchangeResources(resources, std::move(ct)); })
                .template WithResponse<std::vector<ResourceAmount>>(
                    201, Then([this] { return std::tuple(m_planets.UpdateCurrentPlanet(), GetExchangeOffers()); }))
                // The merchant leaves after a trade.
                .RecognisedBy([this] { return GetExchangeOffers(); },
                    [this, planet = m_planet.CurrentSpaceObjectId()](const ResourceExchangeOffer& offer) {
                        return m_planet.CurrentSpaceObjectId() == planet ? DoneIf(!offer.Information) : Fate::Unknown;
                    })
                .OnDone([resources, this](ResourceExchangeTradeResponse& response) {
                    if (response.IsSuccess() && response.Success().empty()) {
                        response = resources;
                    }
                    if (response.template Get<Merchants::Exchange::GamePlayError>() != nullptr) {
                        // The merchant may have left.
                        GetExchangeOffers();
                    }
                })
                .Execute(result);
        });
}

Observable<ScrapMerchantOfferResponse> MerchantController::GetOffer(
    const std::vector<TechnologyAmountMapper>& technologies, std::int64_t lastTechId) {
    return Request<ScrapMerchantOfferResponse>([=, this](std::stop_token ct) {
        return m_api.PostGetScrapMerchantOffer(technologies, false, lastTechId, std::move(ct));
    }).Execute();
}

Observable<ScrapMerchantOfferResponse> MerchantController::Bargain(
    const std::vector<TechnologyAmountMapper>& technologies, std::int64_t lastTechId, const ScrapMerchantOffer& shown) {
    const auto isSame = [shown](const ScrapMerchantOffer& now) {
        // An offer without a price for bargaining leaves the last one.
        return (now.BargainPrice.empty() || now.BargainPrice == shown.BargainPrice) &&
               now.Percentage == shown.Percentage;
    };
    const auto isOther = [shown](const ScrapMerchantOffer& now) { return now.Percentage != shown.Percentage; };
    const auto read = [=, this] { return GetOffer(technologies, lastTechId); };
    return m_orders.GiveHere<ScrapMerchantOfferResponse>(kScrap, read, isSame, [=, this](const auto& result) {
        Request<ScrapMerchantOfferResponse>([=, this](std::stop_token ct) {
            return m_api.PostGetScrapMerchantOffer(technologies, true, lastTechId, std::move(ct));
        })
            .template WithResponse<ScrapMerchantOffer>(200, UpdatePlayer())
            .RecognisedBy(FindOther<ScrapMerchantOfferResponse>(read, isOther), kAsFound)
            .OnDone([this](const ScrapMerchantOfferResponse& response) {
                if (response.Get<Merchants::Scrap::GameplayError>() != nullptr) {
                    // The player may have paid for something on another device.
                    m_players.UpdatePlayer();
                }
            })
            .Execute(result);
    });
}

Observable<ScrapMerchantOfferResponse> MerchantController::ScrapTechnologies(
    const std::vector<TechnologyAmountMapper>& technologies, std::int64_t lastTechId, const ScrapMerchantOffer& shown) {
    if (!m_planet.HasTechnologies()) {
        return AtEndOfFrame<ScrapMerchantOfferResponse>(General::Error("CLIENT_OTHER_PLANET"));
    }
    const auto isSame = [shown](const ScrapMerchantOffer& now) { return now.Resources == shown.Resources; };
    return m_orders.GiveHere<ScrapMerchantOfferResponse>(
        kScrap, [=, this] { return GetOffer(technologies, lastTechId); }, isSame,
        [=, this](const auto& result) {
            Request<ScrapMerchantOfferResponse>([=, this](std::stop_token ct) {
                return m_api.PostScrapTechnologies(technologies, lastTechId, std::move(ct));
            })
                .template WithResponse<ScrapMerchantOffer>(
                    201, Then([this] { return m_planets.RefreshPlanetAndTechnologyData(); }))
                .RecognisedBy([this] { return m_planets.UpdateTechnologies(); }, AreGone(technologies))
                .Execute(result);
        });
}

/// Scrapping counts as done when there are fewer of each unit than before, for some may have been built or have come
/// home since. If there are not, or the player has gone to another planet, nobody can tell.
std::function<Fate()> MerchantController::AreGone(const std::vector<TechnologyAmountMapper>& technologies) const {
    const auto amountOf = [this](std::int64_t technologyId) {
        const PlanetTechnologyPtr held = m_technologies.GetPlanetaryTechnology(technologyId);
        return held ? held->Amount : 0;
    };
    std::vector<TechnologyAmountMapper> before = technologies;
    for (TechnologyAmountMapper& each : before) {
        each.Amount = amountOf(each.TechnologyId);
    }
    return [=, this, planet = m_planet.CurrentSpaceObjectId()] {
        const auto isFewer = [&](const auto& each) { return amountOf(each.TechnologyId) < each.Amount; };
        const bool isGone = m_planet.CurrentSpaceObjectId() == planet && std::ranges::all_of(before, isFewer);
        return isGone ? Fate::Done : Fate::Unknown;
    };
}

Observable<ImportExportMerchantResponse> MerchantController::GetImportExportMerchant() {
    return Request<ImportExportMerchantResponse>(
        [this](std::stop_token ct) { return m_api.GetImportExportMerchant(std::move(ct)); })
        .StoreNewest(m_importAnswers, m_model.ImportExportResponse)
        .Execute();
}

RequestBuilder<ImportExportMerchantBuyActionsResponse> MerchantController::AskImportExport(
    std::function<ApiTask(std::stop_token)> call, RequestContinuation next) {
    return Request<ImportExportMerchantBuyActionsResponse>(std::move(call))
        .WithResponse<MerchantImportExportBuyActions>(201, std::move(next));
}

Observable<ImportExportMerchantBuyActionsResponse> MerchantController::BuyImportExportMerchantItem(
    const ImportExportMerchantSettlement& payment, const MerchantImportExportOffer& shown) {
    const auto isSame = [shown](const MerchantImportExportOffer& now) {
        return now.Price == shown.Price && now.ResourceMultiplier == shown.ResourceMultiplier && !now.HasBought;
    };
    return m_orders.GiveHere<ImportExportMerchantBuyActionsResponse>(
        kImportExport, [this] { return GetImportExportMerchant(); }, isSame,
        [=, this](const auto& result) {
            AskImportExport(
                [=, this](std::stop_token ct) { return m_api.PostBuyImportExportMerchant(payment, std::move(ct)); },
                Then([this] {
                    return std::tuple(
                        GetImportExportMerchant(), m_planets.UpdateCurrentPlanet(), m_players.UpdatePlayer());
                }))
                .RecognisedBy([this] { return GetImportExportMerchant(); },
                    [](const MerchantImportExportOffer& offer) { return offer.HasBought; })
                .OnDone([this](const ImportExportMerchantBuyActionsResponse& response) {
                    if (response.Get<Merchants::ImportExport::GameplayError>() != nullptr) {
                        // Another device may have paid before.
                        GetImportExportMerchant();
                    }
                })
                .Execute(result);
        });
}

Observable<ImportExportMerchantBuyActionsResponse> MerchantController::BargainImportExportMerchantItem(
    const MerchantImportExportOffer& shown) {
    const auto isSame = [shown](const MerchantImportExportOffer& now) {
        return now.ExchangeCost == shown.ExchangeCost && now.Item == shown.Item;
    };
    return m_orders.GiveHere<ImportExportMerchantBuyActionsResponse>(
        kImportExport, [this] { return GetImportExportMerchant(); }, isSame,
        [=, this](const auto& result) {
            AskImportExport([this](std::stop_token ct) { return m_api.PostBargainImportExportMerchant(std::move(ct)); },
                UpdatePlayer())
                .RecognisedBy([this] { return GetImportExportMerchant(); },
                    [shown](const MerchantImportExportOffer& now) {
                        const bool isOther =
                            now.Item != shown.Item || now.RemainingBargainCount < shown.RemainingBargainCount;
                        return isOther ? std::optional(MerchantImportExportBuyActions{.Item = now.Item}) : std::nullopt;
                    })
                .StoreAt([this](const ImportExportMerchantBuyActionsResponse& response) {
                    const auto& offer = m_model.ImportExport().Value();
                    if (!offer || !response.IsSuccess()) {
                        return;
                    }
                    if (!response.Success().Item) {
                        // The answer does not say which item the player has now.
                        GetImportExportMerchant();
                        return;
                    }
                    m_importAnswers.Outdate();
                    m_model.ImportExportResponse = offer->After(response.Success());
                })
                .OnDone([](ImportExportMerchantBuyActionsResponse& response) {
                    if (response.IsSuccess() && !response.Success().Item) {
                        response = General::Error();
                    }
                })
                .Execute(result);
        });
}

Observable<ImportExportMerchantBuyActionsResponse> MerchantController::ClaimImportExportMerchantItem(
    const MerchantImportExportOffer& shown) {
    const auto isSame = [item = shown.Item](const MerchantImportExportOffer& now) { return now.Item == item; };
    return m_orders.GiveHere<ImportExportMerchantBuyActionsResponse>(
        kClaim, [this] { return GetImportExportMerchant(); }, isSame,
        [this](const auto& result) {
            AskImportExport([this](std::stop_token ct) { return m_api.PostClaimImportExportMerchant(std::move(ct)); })
                .RecognisedBy([this] { return GetImportExportMerchant(); },
                    // An item that is not paid is the next one: the paid one has been claimed.
                    [](const MerchantImportExportOffer& offer) { return offer.GotItem || !offer.HasBought; })
                .StoreAt([this](const ImportExportMerchantBuyActionsResponse& response) {
                    auto offer = m_model.ImportExport().Value();
                    // When the player then buys one more of the same, the inventory tells whether that was done.
                    m_players.UpdateInventoryItems();
                    if (!response.IsSuccess()) {
                        // Another device may have claimed the item before.
                        GetImportExportMerchant();
                    }
                    // An item that is not paid is the next one already.
                    if (!response.IsSuccess() || !offer || !offer->HasBought) {
                        return;
                    }
                    m_importAnswers.Outdate();
                    if (response.Success().NewOffer.value_or(false)) {
                        // The price of the next item is not known yet.
                        m_model.ImportExportResponse = std::nullopt;
                    } else {
                        const auto& claimed = response.Success().Item;
                        offer->Item = claimed ? claimed : offer->Item;
                        offer->GotItem = true;
                        m_model.ImportExportResponse = *offer;
                    }
                })
                .Execute(result);
        });
}

}  // namespace zorna
