/*
 * Serves the item shop: the list of wares, the player's inventory, buying into the inventory and
 * activating an item on the current planet. Both lists build their entries with the same function,
 * and the inventory merely leaves out what is not held. WhyNot decides both what the lists offer
 * and what an activation refuses, so the two agree as long as the state has not changed in
 * between.
 */
#include "practice/game/Endpoints.h"
#include "practice/game/planets/Prices.h"
#include "practice/game/shop/Wares.h"

namespace zorna::practice {
namespace {

// A held item is offered for use without payment; the combined actions appear when none is held.
// For a usable metal ware at 1000, with 1500 dark matter, none in stock and no effect running, the
// result is Buy and BuyAndActivate.
std::vector<const char*> ActionsFor(World& world, const Ware& ware, bool isUsable) {
    const bool isHeld = world.Shop.Inventory[ware.Id] > 0;
    // A price of 0 marks a ware that is not for sale, so it must not count as affordable although
    // any balance would cover it.
    const bool isAffordable = ware.Price() > 0 && world.Player.DarkMatter() >= ware.Price();
    const Buff* effect = EffectOf(world.CurrentPlanet(), ware);
    // Just the very same id extends. A running effect of another strength is replaced by Use, so
    // that case counts as an activation.
    const bool isExtended = effect != nullptr && effect->Item == ware.Id;
    std::vector<const char*> actions;
    if (isAffordable && ware.Kind != "northern-lights") {
        actions.push_back("Buy");
    }
    if (isUsable && isHeld) {
        actions.push_back(isExtended ? "Extend" : "Activate");
    } else if (isUsable && isAffordable) {
        actions.push_back(ware.Kind == "northern-lights" ? "BuyAndActivatePlanetSkin"
                          : isExtended                   ? "BuyAndExtend"
                                                         : "BuyAndActivate");
    }
    return actions;
}

Json RecordOf(World& world, const Ware& ware) {
    const auto unusable = WhyNot(world, ware);
    Json record{{"id", ware.Id}, {"inventoryAmount", world.Shop.Inventory[ware.Id]},
        {"price", {{"currency", "darkMatter"}, {"amount", ware.Price()}, {"originalAmount", ware.OldPrice()}}},
        {"actions", ActionsFor(world, ware, !unusable)}, {"notPurchasableReasons", Json::array()},
        {"notActivatableReasons", Json::array()}, {"activationWarnings", Json::array()}};
    if (ware.Price() == 0) {
        record["notPurchasableReasons"].push_back({{"reason", "ItemNotPurchasable"}});
    } else if (world.Player.DarkMatter() < ware.Price()) {
        record["notPurchasableReasons"].push_back(
            {{"reason", "MissingResources"}, {"missingResources", {"darkMatter"}}});
    }
    if (unusable) {
        Json reason = unusable->Details;
        reason["reason"] = unusable->Reason;
        record["notActivatableReasons"].push_back(reason);
    }
    if (ware.Kind == "class") {
        record["activationWarnings"].push_back("characterClassChange");
    }
    return record;
}

Answer GetShop(const Request&, World& world) {
    Json items = Json::array();
    for (const Ware& ware : Wares()) {
        items.push_back(RecordOf(world, ware));
    }
    return {200, items};
}

Answer GetInventory(const Request&, World& world) {
    Json items = Json::array();
    for (const Ware& ware : Wares()) {
        if (world.Shop.Inventory[ware.Id] > 0) {
            items.push_back(RecordOf(world, ware));
        }
    }
    return {200, items};
}

Answer PostPurchase(const Request& request, World& world) {
    const Ware& ware = WareOf(request.Captures[0]);
    const std::int64_t amount = request.Content().at("amount");
    // A negative amount would otherwise take items out of the inventory and make the sum to pay
    // negative.
    if (ware.Price() == 0 || amount < 1) {
        throw Refusal{409, {"ITEM_NOT_PURCHASABLE"}};
    }
    PayInDarkMatter(world, ware.Price() * amount);
    world.Shop.Inventory[ware.Id] += amount;
    return {200};
}

Answer PostActivation(const Request& request, World& world) {
    const Ware& ware = WareOf(request.Captures[0]);
    // Asked before anything is taken, so an item that cannot be used costs neither stock nor dark
    // matter.
    if (const auto unusable = WhyNot(world, ware)) {
        throw Refusal{409, {unusable->ErrorType}, unusable->Details};
    }
    // A reference, so that the decrement below changes the inventory itself. The request's flag
    // for buying is read only when none is held, which means that stock is used up first.
    std::int64_t& held = world.Shop.Inventory[ware.Id];
    if (held > 0) {
        --held;
    } else if (request.Content().at("buyIfNotInInventory") && ware.Price() > 0) {
        PayInDarkMatter(world, ware.Price(), Naming::Plain);
    } else {
        throw Refusal{409, {"MISSING_ITEMS"}, {{"items", {{{"id", ware.Id}}}}}};
    }
    Use(world, ware);
    return {200};
}

}  // namespace

std::vector<Endpoint> ItemEndpoints() {
    return {
        {"GET", "player/me/shop/items", GetShop},
        {"GET", "player/me/inventory/items", GetInventory},
        {"POST", "player/me/shop/item/{}/buy", PostPurchase},
        {"POST", "player/me/inventory/item/{}/activate", PostActivation},
    };
}

}  // namespace zorna::practice
