#include "shop/controllers/ShopController.h"

#include <algorithm>

#include "api/endpoints/ShopEndpoints.h"
#include "api/staticdata/records/Item.h"
#include "core/enums/Officers.h"
#include "core/enums/RefusalReasons.h"
#include "core/enums/Resources.h"
#include "core/results/IErrorToast.h"
#include "core/streams/Combine.h"
#include "core/streams/FirstOrNone.h"
#include "core/time/Clock.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "player/controllers/PlayerController.h"
#include "player/controllers/PlayerProfileController.h"
#include "player/models/PlayerModel.h"
#include "shell/connectivity/WhenConnected.h"
#include "shop/controllers/ShopResponses.h"
#include "shop/models/ItemModel.h"
#include "shop/models/OfficersModel.h"
#include "shop/models/ResourceShopModel.h"
#include "shop/records/BuyAction.h"

namespace zorna {
namespace {

/// A skin that is paid for is put on within a few seconds or not at all: later the player may have chosen another one.
constexpr int kTriesToPutOn = 3;
constexpr Milliseconds kNextTryToPutOn = std::chrono::seconds(1);
/// Stands for the player himself where a planet's id would be.
constexpr std::int64_t kPlayer = 0;
constexpr auto kIsDone = [](const auto& result) { return result.IsSuccess(); };

template <class R>
Observable<R> Offline() {
    return AtEndOfFrame(R(General::Error(ShopController::NoNetworkError)));
}

/// Says later whether the shop still sells the item for this price.
std::function<bool(const ShopItems&)> CostsAsMuchAs(const ShopItem& item) {
    return [id = item.Id(), price = item.CurrentPrice()](const ShopItems& now) {
        const ShopItem* sold = GetById(now, id);
        // When the item is not for sale any more, the server itself refuses.
        return sold == nullptr || sold->CurrentPrice() == price;
    };
}

/// Says later whether an officer has been hired since now, or for longer than before. The commanding staff are several.
std::function<bool()> HasHired(const PlayerModel& player, StaticOfficerType type) {
    const auto hired = [&player, type] {
        const auto& record = player.Player().Value();
        std::vector<Officer> officers = record ? record->Officers : std::vector<Officer>();
        std::erase_if(officers,
            [type](const Officer& each) { return type != StaticOfficerType::CommandingStaff && each.Type != type; });
        return officers;
    };
    return [hired, before = hired()] {
        return std::ranges::any_of(hired(), [&](const Officer& each) { return std::ranges::count(before, each) == 0; });
    };
}

}  // namespace

ShopController::ShopController(ICancellationTokenFactory& tokens, ShopEndpoints& api, ItemModel& items,
    ResourceShopModel& resources, const PlayerModel& player, const PlanetModel& planet, OfficersModel& officers,
    PlanetController& planets, PlayerController& players, PlayerProfileController& skins, INetworkProvider& network)
    : Controller(tokens)
    , m_api(api)
    , m_items(items)
    , m_resources(resources)
    , m_player(player)
    , m_planet(planet)
    , m_officers(officers)
    , m_planets(planets)
    , m_players(players)
    , m_skins(skins)
    , m_network(network)
    , m_orders(tokens, [this] { m_players.UpdatePlayer(); }, [this] { return m_planet.CurrentSpaceObjectId(); }) {}

std::vector<ShopItem> ShopController::AddBuyActionToItemsTooExpensive(std::vector<ShopItem> items) {
    for (ShopItem& item : items) {
        const auto& reasons = item.NotPurchasableReasons;
        const bool isTooExpensive =
            reasons.size() == 1 && reasons.front().Reason == NotBuyableItemReason::MissingResources &&
            std::ranges::find(reasons.front().MissingResources, ResourceType::DarkMatter) !=
                reasons.front().MissingResources.end();
        if (isTooExpensive && std::ranges::find(item.Actions, BuyAction::Buy) == item.Actions.end()) {
            item.Actions.push_back(BuyAction::Buy);
        }
    }
    return items;
}

Observable<ShopItemsResponse> ShopController::UpdateShopItems() {
    RequestOptions<ShopItems> offered;
    offered.Map = [](ShopItems items) { return AddBuyActionToItemsTooExpensive(KnownOnes(std::move(items))); };
    return Request<ShopItemsResponse>([this](std::stop_token ct) { return m_api.GetShopItemsAsync(std::move(ct)); })
        .WithResponse<ShopItems>(200, std::move(offered))
        .StoreNewest(m_shopAnswers,
            [this](const ShopItemsResponse& response) {
                if (response.IsSuccess()) {
                    m_itemsTold.Renew();
                }
                m_items.ShopItemsResponse = response;
            })
        .Execute();
}

Observable<ShopItemsResponse> ShopController::LookAtItems() {
    const ShopItemsResponse& told = m_items.ShopItemsResponse.Value();
    return told.IsSuccess() && m_itemsTold.IsTrue() ? AtEndOfFrame(told) : UpdateShopItems();
}

std::function<Fate()> ShopController::IsPaid(std::int64_t price) const {
    const auto left = [this] {
        const auto& player = m_player.Player().Value();
        return player ? GetDarkMatterAmount(player->Resources) : 0;
    };
    return [left, price, before = left()] {
        const std::int64_t paid = before - left();
        return price > 0 && (paid == 0 || paid == price) ? DoneIf(paid == price) : Fate::Unknown;
    };
}

std::function<Fate()> ShopController::IsUsed(const std::string& itemId) const {
    const std::optional<std::int64_t> held = HeldOf(itemId);
    const ShopItem* sold = GetById(m_items.ShopItems().Value(), itemId);
    if (held == 0 && sold != nullptr) {
        return IsPaid(sold->Currency() == CurrencyType::DarkMatter ? sold->CurrentPrice() : 0);
    }
    return [=, this] { return held ? DoneIf(HeldOf(itemId) < held) : Fate::Unknown; };
}

std::function<Fate()> ShopController::UnlessOthersRun(std::function<Fate()> judge) const {
    const bool isAlone = m_begun.use_count() == 1;
    return [begun = m_begun, number = ++*m_begun, isAlone, judge = std::move(judge)] {
        return isAlone && *begun == number ? judge() : Fate::Unknown;
    };
}

std::optional<std::int64_t> ShopController::HeldOf(const std::string& itemId) const {
    // The number that the shop tells may be from the player's last visit, so the inventory counts, too.
    for (const ShopItems* items : {&m_items.InventoryItems().Value(), &m_items.ShopItems().Value()}) {
        if (const ShopItem* item = GetById(*items, itemId)) {
            return item->InventoryAmount;
        }
    }
    return std::nullopt;
}

Observable<SuccessOrError<>> ShopController::UpdateStock() {
    const Subject<SuccessOrError<>> told;
    const auto look = [this, told](Unit) {
        FirstOrNone(WhenAll(m_players.UpdatePlayer(), UpdateShopItems(), m_players.UpdateInventoryItems()))
            .Subscribe([told](const auto& seen) {
                if (seen) {
                    told.OnNext(std::apply([](const auto&... each) { return (each.IsSuccess() && ...); }, *seen));
                }
                told.OnCompleted();
            })
            .AddTo(m_lifetime);
    };
    WhenConnected(m_network).SubscribeOnce(look).AddTo(m_lifetime);
    return told;
}

RequestContinuation ShopController::UpdatePurse() {
    return Then([this] { return m_players.UpdatePlayer(); });
}

Observable<BuyItemResponse> ShopController::BuyItem(const ShopItem& item, std::int32_t amount) {
    const auto order = [=, this, id = item.Id(), seen = HeldOf(item.Id())](const Subject<BuyItemResponse>& result) {
        m_itemsTold = {};
        const auto refresh = Then([this] {
            return std::tuple(m_players.UpdatePlayer(), UpdateShopItems(), m_players.UpdateInventoryItems());
        });
        Request<BuyItemResponse>(
            [=, this](std::stop_token ct) { return m_api.BuyItemAsync(id, amount, std::move(ct)); })
            .WithResponse<Success>(200, refresh)
            .WithResponse<Shop::GamePlayError>(409, UpdatePurse())
            // Dide Zizara also comes and goes by other ways, so only the items tell whether this was bought.
            .RecognisedBy([this] { return UpdateStock(); },
                [=, this, held = HeldOf(id), isNotDone = UnlessOthersRun([] { return Fate::NotDone; })] {
                    // Another order may have used one of the items, but none brings more.
                    if (held && HeldOf(id) > held) {
                        return Fate::Done;
                    }
                    // What has come since the tap may be an earlier order that was lost.
                    return held && held == seen ? isNotDone() : Fate::Unknown;
                })
            .OnDone([this](const BuyItemResponse& response) {
                const auto* refusal = response.Get<Shop::GamePlayError>();
                if (refusal != nullptr && refusal->Error() == Shop::GamePlayErrorType::ItemNotPurchasable) {
                    UpdateShopItems();
                }
            })
            .Execute(result);
    };
    return m_orders.Give<BuyItemResponse>(item.Id(), [this] { return LookAtItems(); }, CostsAsMuchAs(item), order);
}

Observable<ItemActivationResponse> ShopController::UseItem(const ShopItem& item) {
    return BuyAndUseItem(item.Id(), false);
}

RequestContinuation ShopController::AfterUse(std::function<Observable<Unit>()> alsoRead) {
    return Then([this, alsoRead = std::move(alsoRead)] {
        return std::tuple(UpdateShopItems(), m_players.UpdatePlayer(), m_planets.UpdateTechnologies(),
            m_players.UpdateInventoryItems(), m_planets.UpdateBuildList(), alsoRead ? alsoRead() : Observable<Unit>());
    });
}

Observable<ItemActivationResponse> ShopController::BuyAndUseItem(
    const std::string& itemId, bool buyIfNotInInventory, std::function<Observable<Unit>()> alsoRead) {
    return Activate(itemId, buyIfNotInInventory, AfterUse(std::move(alsoRead)));
}

Observable<ItemActivationResponse> ShopController::BuyAndUseItem(const ShopItem& item) {
    return BuyAndActivate(item, AfterUse());
}

Observable<bool> ShopController::PutOn(std::int64_t planet, const std::function<Observable<bool>()>& skin, int tries) {
    const Observable<bool> trying = skin();
    m_puttingOn[planet] = FirstOrNone(trying).Subscribe([=, this](const std::optional<bool>& isOn) {
        if (!isOn.value_or(false) && tries > 1) {
            m_puttingOn[planet] =
                Clock::Current().After(kNextTryToPutOn, [=, this] { PutOn(planet, skin, tries - 1); });
        } else if (isOn == false) {
            IErrorToast::TellError({planet == kPlayer ? "LOCA_UNKNOWN_ERROR" : "Error.CanNotSaveSpaceObjectSkin"});
        }
    });
    return trying;
}

Observable<ItemActivationResponse> ShopController::BuyAndActivatePlayerSkin(const ShopItem& item) {
    return BuyAndActivate(item, Then([this, image = item.StaticItem->ImageData()] {
        // The player has paid: what is left is shown at once.
        const auto save = [this, image] { return m_skins.SaveAvatarSkin(image).Map(kIsDone); };
        return std::tuple(UpdateShopItems(), PutOn(kPlayer, save, kTriesToPutOn), m_players.UpdatePlayer());
    }));
}

Observable<ItemActivationResponse> ShopController::BuyAndActivatePlanetSkin(const ShopItem& item) {
    return BuyAndActivate(
        item, Then([this, image = item.StaticItem->ImageData(), planet = m_planet.CurrentSpaceObjectId()] {
            const auto save = [=, this] { return m_skins.SavePlanetSkin(planet, image).Map(kIsDone); };
            return std::tuple(UpdateShopItems(), PutOn(planet, save, kTriesToPutOn), m_players.UpdatePlayer());
        }));
}

Observable<ItemActivationResponse> ShopController::BuyAndActivate(const ShopItem& item, RequestContinuation onSuccess) {
    return m_orders.GiveHere<ItemActivationResponse>(
        item.Id(), [this] { return LookAtItems(); }, CostsAsMuchAs(item),
        [=, this, id = item.Id()](const auto& result) {
            m_itemsTold = {};
            Activate(id, true, onSuccess, result);
        });
}

Observable<ItemActivationResponse> ShopController::Activate(const std::string& itemId, bool buyIfNotInInventory,
    RequestContinuation onSuccess, const Subject<ItemActivationResponse>& result) {
    const auto refresh = Then(
        [this] { return std::tuple(UpdateShopItems(), m_players.UpdateInventoryItems(), m_players.UpdatePlayer()); });
    return Request<ItemActivationResponse>(
        [=, this](std::stop_token ct) { return m_api.BuyAndUseItemAsync(itemId, buyIfNotInInventory, std::move(ct)); })
        .WithResponse<Success>(200, std::move(onSuccess))
        .WithResponse<Activate::ResourceNotFoundError>(404, refresh)
        .WithResponse<Activate::GamePlayError>(409, refresh)
        .RecognisedBy([this] { return UpdateStock(); }, UnlessOthersRun(IsUsed(itemId)))
        .Execute(result);
}

Observable<BuyResourcePackageResponse> ShopController::BuyResources(
    BoughtResourceType type, const BoughtResources& resources) {
    if (!m_network.IsConnected()) {
        return Offline<BuyResourcePackageResponse>();
    }
    // After a purchase, price and room may be others. The player sees them before he can buy once more.
    const auto refresh = Then(
        [this] { return std::tuple(m_planets.RefreshPlanetData(), m_players.UpdatePlayer(), UpdateResourceShop()); });
    return Request<BuyResourcePackageResponse>(
        [=, this](std::stop_token ct) { return m_api.BuyResourcesAsync(type, resources, std::move(ct)); })
        .WithResponse<Success>(200, refresh)
        .WithResponse<ResourceShop::GamePlayError>(409, UpdatePurse())
        .RecognisedBy([this] { return UpdateStock(); }, UnlessOthersRun(IsPaid(resources.DisplayedCost)))
        .OnDone([this](const BuyResourcePackageResponse& response) {
            const auto* refusal = response.Get<ResourceShop::GamePlayError>();
            if (refusal == nullptr ||
                refusal->Error() != ResourceShop::GamePlayErrorType::ResourcePackageInvalidDisplayCosts) {
                return;
            }
            FirstOrNone(UpdateResourceShop())
                .Subscribe([](const auto& packages) {
                    if (packages && !packages->IsSuccess()) {
                        IErrorToast::TellError({"E_NO_RESOURCE_PACKAGES"});
                    }
                })
                .AddTo(m_lifetime);
        })
        .Execute();
}

Observable<BuyOfficerResponse> ShopController::BuyOfficer(const OfficerOffer& offer, ItemDuration duration) {
    const auto place = static_cast<std::size_t>(duration);
    const std::int64_t time = place < offer.Durations.size() ? offer.Durations[place].Duration : 0;
    const auto isSame = [offer](const std::vector<OfficerOffer>& now) {
        const auto sold = std::ranges::find(now, offer.OfficerId, &OfficerOffer::OfficerId);
        return sold == now.end() || sold->Durations == offer.Durations;
    };
    const auto order = [this, time, id = offer.OfficerId](const Subject<BuyOfficerResponse>& result) {
        const auto refresh =
            Then([this] { return std::tuple(m_planets.RefreshPlanetAndTechnologyData(), UpdateOfficerOffers()); });
        Request<BuyOfficerResponse>([=, this](std::stop_token ct) {
            return m_api.BuyOfficerAsync(static_cast<std::int32_t>(id), time, std::move(ct));
        })
            .WithResponse<Success>(200, refresh)
            .WithResponse<ResourceShop::GamePlayError>(409, UpdatePurse())
            .RecognisedBy([this] { return UpdateStock(); }, HasHired(m_player, id))
            .Execute(result);
    };
    return m_orders.Give<BuyOfficerResponse>(
        ToEnumMemberString(offer.OfficerId), [this] { return UpdateOfficerOffers(); }, isSame, order);
}

Observable<OfficerOfferResponse> ShopController::UpdateOfficerOffers() {
    if (!m_network.IsConnected()) {
        return Offline<OfficerOfferResponse>();
    }
    return Request<OfficerOfferResponse>(
        [this](std::stop_token ct) { return m_api.GetOfficerShopAsync(std::move(ct)); })
        .StoreNewest(m_officerAnswers, m_officers.OfficerOfferResponse)
        .Execute();
}

Observable<SuccessOrError<ResourcePackages>> ShopController::UpdateResourceShop() {
    return Request<SuccessOrError<ResourcePackages>>(
        [this](std::stop_token ct) { return m_api.GetResourceShopAsync(std::move(ct)); })
        .StoreNewest(m_packageAnswers, m_resources.ResourceResponse)
        .Execute();
}

}  // namespace zorna
