#include <algorithm>
#include <cmath>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/shop/Wares.h"
#include "practice/game/staticdata/Resources.h"

namespace zorna::practice {
namespace {

/// How much of the price one unit pays, in tenths.
const std::map<std::string, std::int64_t>& Values() {
    static const std::map<std::string, std::int64_t> values = [] {
        std::map<std::string, std::int64_t> tenths{{"honorScore", 1000}};
        for (const std::string& resource : MinedResources()) {
            tenths[resource] = std::llround(10 * FindResource(resource)->Value);
        }
        return tenths;
    }();
    return values;
}

Answer GetItemOffer(const Request&, World& world) {
    const auto& freight = world.Merchants.Import;
    Json multipliers = Json::array();
    for (const auto& [resource, tenths] : Values()) {
        multipliers.push_back(
            {{"type", "Resource"}, {"resource", resource}, {"modifier", static_cast<double>(tenths) / 10}});
    }
    Json offer{{"price", freight.Price}, {"itemId", freight.Item}, {"hasBought", freight.IsPaid},
        {"gotItem", freight.IsTaken}, {"resourceMultiplier", multipliers}, {"maxBargainCount", 2},
        {"remainingBargainCount", freight.SwapsLeft}};
    if (freight.SwapsLeft > 0) {
        offer["exchangeCost"] = {{"resource", "darkMatter"}, {"amount", world.Merchants.PriceOfSwap}};
    }
    return {200, offer};
}

Json ActionsNow(const World& world) {
    const auto& freight = world.Merchants.Import;
    Json swap{{"type", "bargain"}, {"notPossibleReasons", Json::array()},
        {"costs", {{{"resource", "darkMatter"}, {"amount", world.Merchants.PriceOfSwap}}}}};
    if (freight.SwapsLeft == 0) {
        swap["notPossibleReasons"].push_back("noBargainLeft");
    }
    return {{"itemId", freight.Item}, {"newOffer", false},
        {"actions", freight.IsTaken ? Json::array() : Json{swap, {{"type", "takeItem"}}}}};
}

/// Takes the whole payment, or nothing when a part of it is missing.
void Charge(World& world, const Json& payments) {
    std::int64_t paid = 0;
    for (const Json& payment : payments) {
        const std::int64_t amount = payment.at("amount");
        const bool isOfPlayer = payment.at("type") == "playerResource";
        const double there = isOfPlayer ? world.Player.Record.at("resources").at(1).at("amount").get<double>()
                                        : world.Planets.Find(payment.at("spaceObjectId")).Stock[payment.at("resource")];
        if (amount <= 0 || there < static_cast<double>(amount)) {
            throw Refusal{409, {"NOT_ENOUGH_RESOURCES"}};
        }
        paid += amount * Values().at(payment.at("resource"));
    }
    if (paid / 10 < world.Merchants.Import.Price) {
        throw Refusal{409, {"NOT_ENOUGH_RESOURCES"}};
    }
    for (const Json& payment : payments) {
        const std::int64_t amount = payment.at("amount");
        if (payment.at("type") == "playerResource") {
            Json& honour = world.Player.Record["resources"][1];
            honour["amount"] = honour.at("amount").get<std::int64_t>() - amount;
        } else {
            world.Planets.Find(payment.at("spaceObjectId")).Stock[payment.at("resource")] -=
                static_cast<double>(amount);
        }
    }
}

Answer PostPurchase(const Request& request, World& world) {
    if (world.Merchants.Import.IsPaid) {
        throw Refusal{409, {"NO_CURRENT_OFFER"}};
    }
    Charge(world, request.Content().at("resources"));
    world.Merchants.Import.IsPaid = true;
    return {201, ActionsNow(world)};
}

MerchantState::Freight& Paid(World& world) {
    auto& freight = world.Merchants.Import;
    if (!freight.IsPaid) {
        throw Refusal{409, {"NO_CURRENT_OFFER"}};
    }
    if (freight.IsTaken) {
        throw Refusal{409, {"ITEM_ALREADY_CLAIMED"}};
    }
    return freight;
}

Answer PostSwap(const Request&, World& world) {
    auto& freight = Paid(world);
    if (freight.SwapsLeft == 0) {
        throw Refusal{409, {"MAX_BARGAIN_REACHED"}};
    }
    if (world.Player.DarkMatter() < world.Merchants.PriceOfSwap) {
        throw Refusal{409, {"NOT_ENOUGH_RESOURCES"}};
    }
    world.Player.PayDarkMatter(world.Merchants.PriceOfSwap);
    --freight.SwapsLeft;
    const auto held = std::ranges::find(Wares(), freight.Item, &Ware::Id);
    freight.Item = Wares()[static_cast<std::size_t>(held - Wares().begin() + 4) % Wares().size()].Id;
    return {201, ActionsNow(world)};
}

Answer PostClaim(const Request&, World& world) {
    auto& freight = Paid(world);
    freight.IsTaken = true;
    ++world.Shop.Inventory[freight.Item];
    Json actions = ActionsNow(world);
    if (freight.HasNext) {
        actions["newOffer"] = true;
        freight = {.Item = freight.Item, .Price = freight.Price};
    }
    return {201, actions};
}

}  // namespace

std::vector<Endpoint> ImportExportEndpoints() {
    return {
        {"GET", "player/me/importExport", GetItemOffer},
        {"POST", "player/me/importExport/item/buy", PostPurchase},
        {"POST", "player/me/importExport/item/bargain", PostSwap},
        {"POST", "player/me/importExport/item/claim", PostClaim},
    };
}

}  // namespace zorna::practice
