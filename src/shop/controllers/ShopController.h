#pragma once

#include <map>

#include "api/requests/AnswersInOrder.h"
#include "api/requests/Controller.h"
#include "api/requests/OrdersAsShown.h"
#include "core/results/Report.h"
#include "core/time/JustTold.h"

namespace zorna {

enum class BoughtResourceType;

class INetworkProvider;
class ItemModel;
class OfficersModel;
class PlanetController;
class PlanetModel;
class PlayerController;
class PlayerModel;
class PlayerProfileController;
class ResourceShopModel;
class ShopEndpoints;
enum class ItemDuration;
struct BoughtResources;
struct BuyItemResponse;
struct BuyOfficerResponse;
struct BuyResourcePackageResponse;
struct ItemActivationResponse;
struct OfficerOffer;
struct OfficerOfferResponse;
struct ResourcePackage;
struct ShopItem;
struct ShopItemsResponse;

/// Fetches what the shop sells, and spends Dide Zizara there. By the time of a result, the models know what it changed.
/// Nothing is paid for another price than the one that the player has seen.
class ShopController final : public Controller {
public:
    static constexpr const char* NoNetworkError = "NetworkError.Text_NetworkInfo";

    ShopController(ICancellationTokenFactory& tokens, ShopEndpoints& api, ItemModel& items,
        ResourceShopModel& resources, const PlayerModel& player, const PlanetModel& planet, OfficersModel& officers,
        PlanetController& planets, PlayerController& players, PlayerProfileController& skins,
        INetworkProvider& network);

    Observable<ShopItemsResponse> UpdateShopItems();
    Observable<BuyItemResponse> BuyItem(const ShopItem& item, std::int32_t amount);
    /// Uses an item that the player holds.
    Observable<ItemActivationResponse> UseItem(const ShopItem& item);
    Observable<ItemActivationResponse> BuyAndUseItem(const ShopItem& item);
    /// Uses an item, and buys it before if that is allowed and none is held. `alsoRead` reads what else the item
    /// changes.
    Observable<ItemActivationResponse> BuyAndUseItem(
        const std::string& itemId, bool buyIfNotInInventory, std::function<Observable<Unit>()> alsoRead = {});
    Observable<ItemActivationResponse> BuyAndActivatePlayerSkin(const ShopItem& item);
    /// Changes the looks of the planet that the player looks at.
    Observable<ItemActivationResponse> BuyAndActivatePlanetSkin(const ShopItem& item);

    // Without a connection these send nothing
    Observable<BuyResourcePackageResponse> BuyResources(BoughtResourceType type, const BoughtResources& resources);
    Observable<BuyOfficerResponse> BuyOfficer(const OfficerOffer& offer, ItemDuration duration);
    Observable<OfficerOfferResponse> UpdateOfficerOffers();

    Observable<SuccessOrError<std::vector<ResourcePackage>>> UpdateResourceShop();

    /// Offers to buy also items for which only Dide Zizara is missing, as that leads the player to more of it.
    static std::vector<ShopItem> AddBuyActionToItemsTooExpensive(std::vector<ShopItem> items);

private:
    // What shows afterwards whether something was bought or used; each of these looks first when it is called
    /// Says later whether exactly this price has been paid since. If other sums have come or gone as well, nobody can
    /// tell.
    std::function<Fate()> IsPaid(std::int64_t price) const;
    /// Says later whether one of these items was taken from what is held now, or paid for.
    std::function<Fate()> IsUsed(const std::string& itemId) const;
    /// `judge` for an order that begins now. While others are under way, too, what the player has does not show which
    /// of them was done.
    std::function<Fate()> UnlessOthersRun(std::function<Fate()> judge) const;
    /// How many of these items the player holds; nothing before the shop has told it.
    std::optional<std::int64_t> HeldOf(const std::string& itemId) const;
    /// Reads the player and the shop's items anew, once there is a connection.
    Observable<SuccessOrError<>> UpdateStock();

    /// Gives the items as the shop has just told them, or reads them anew.
    Observable<ShopItemsResponse> LookAtItems();
    Observable<ItemActivationResponse> BuyAndActivate(const ShopItem& item, RequestContinuation onSuccess);
    Observable<ItemActivationResponse> Activate(const std::string& itemId, bool buyIfNotInInventory,
        RequestContinuation onSuccess, const Subject<ItemActivationResponse>& result = {});
    /// Puts on a skin that is paid for, and tries again if that fails: on the planet, or on the player himself.
    Observable<bool> PutOn(std::int64_t planet, const std::function<Observable<bool>()>& skin, int tries);
    /// What the player has to spend is read after a refusal, too: he may have less than he sees.
    RequestContinuation UpdatePurse();
    RequestContinuation AfterUse(std::function<Observable<Unit>()> alsoRead = {});

    ShopEndpoints& m_api;
    ItemModel& m_items;
    ResourceShopModel& m_resources;
    const PlayerModel& m_player;
    const PlanetModel& m_planet;
    OfficersModel& m_officers;
    PlanetController& m_planets;
    PlayerController& m_players;
    PlayerProfileController& m_skins;
    INetworkProvider& m_network;
    AnswersInOrder m_shopAnswers;
    AnswersInOrder m_officerAnswers;
    AnswersInOrder m_packageAnswers;
    OrdersAsShown m_orders;
    JustTold m_itemsTold;
    /// How many orders have begun. Those under way hold it.
    std::shared_ptr<int> m_begun = std::make_shared<int>(0);
    /// The last skin of each planet, and the player's own, until it is put on.
    std::map<std::int64_t, Subscription> m_puttingOn;
};

}  // namespace zorna
