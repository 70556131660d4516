#include <algorithm>
#include <cmath>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/planets/Economy.h"
#include "practice/game/staticdata/Resources.h"

namespace zorna::practice {
namespace {

using Rates = std::map<std::string, double>;

/// How much the merchant gives for as much deuterium. The first rates are the best; each further payment brings others.
Rates RatesOf(const MerchantState::Trader& trader) {
    constexpr double kShares[][3] = {{1, 1, 1}, {0.95, 0.96, 0.97}, {0.8, 0.8, 1}, {1, 0.875, 0.9}};
    const auto& shares = kShares[trader.Rerolls % std::size(kShares)];
    const auto& resources = MinedResources();
    Rates rates;
    for (std::size_t place = 0; place < resources.size(); ++place) {
        const double best = FindResource("deuterium")->Value / FindResource(resources[place])->Value;
        rates[resources[place]] = std::round(best * shares[place % std::size(shares)] * 100) / 100;
    }
    return rates;
}

MerchantState::Trader* Called(World& world) {
    const auto trader = world.Merchants.Traders.find(world.CurrentPlanet().Id);
    return trader != world.Merchants.Traders.end() ? &trader->second : nullptr;
}
MerchantState::Trader& CalledOrRefuse(World& world) {
    MerchantState::Trader* trader = Called(world);
    if (trader == nullptr) {
        throw Refusal{409, {"TRADER_NOT_ACTIVE"}};
    }
    return *trader;
}

Json Price(std::int64_t amount) { return {{"resource", "darkMatter"}, {"amount", amount}}; }

Json Action(const World& world, const char* type, std::int64_t price) {
    Json action{{"type", type}, {"technologies", Json::array()}, {"notPossibleReasons", Json::array()}};
    if (price > 0) {
        action["costs"] = Json::array({Price(price)});
    }
    if (world.Player.DarkMatter() < price) {
        action["notPossibleReasons"].push_back({{"reason", "NotEnoughResources"}});
    }
    return action;
}

Json OfferOf(World& world) {
    const MerchantState& merchants = world.Merchants;
    Json offer{{"actions", Json::array({Action(world, "Call", merchants.PriceOfCall)})},
        {"callCost", Price(merchants.PriceOfCall)}};
    if (const MerchantState::Trader* trader = Called(world)) {
        offer["actions"].push_back(Action(world, "Buy", 0));
        offer["actions"].push_back(Action(world, "Reroll", merchants.PriceOfReroll));
        Json modifiers = Json::array();
        for (const auto& [resource, rate] : RatesOf(*trader)) {
            modifiers.push_back({{"type", "Resource"}, {"resource", resource}, {"modifier", rate}});
        }
        offer["information"] = {{"tradingResource", trader->Takes}, {"modifiers", modifiers}};
    }
    return offer;
}

void Pay(World& world, std::int64_t price) {
    if (world.Player.DarkMatter() < price) {
        throw Refusal{409, {"NOT_ENOUGH_RESOURCES"}};
    }
    world.Player.PayDarkMatter(price);
}

Answer GetOffer(const Request&, World& world) { return {200, OfferOf(world)}; }

Answer PostCall(const Request& request, World& world) {
    const std::string resource = request.Content().at("resource");
    if (const auto* trader = Called(world); trader != nullptr && trader->Takes == resource) {
        throw Refusal{409, {"TRADER_ALREADY_ACTIVE"}};
    }
    Pay(world, world.Merchants.PriceOfCall);
    world.Merchants.Traders[world.CurrentPlanet().Id] = {resource};
    return {201, OfferOf(world)};
}

Answer PostReroll(const Request&, World& world) {
    MerchantState::Trader& trader = CalledOrRefuse(world);
    Pay(world, world.Merchants.PriceOfReroll);
    ++trader.Rerolls;
    return {201, OfferOf(world)};
}

Answer PostTrade(const Request& request, World& world) {
    const MerchantState::Trader& trader = CalledOrRefuse(world);
    const Rates rates = RatesOf(trader);
    Planet& planet = world.CurrentPlanet();
    Amounts wanted = AmountsIn(request.Content().at("resources"));
    const auto flows = FlowsOf(world, planet);
    double given = 0;
    for (auto& [resource, amount] : wanted) {
        if (amount < 0 || resource == trader.Takes) {
            throw Refusal{409, {"SERVICE_ERROR"}};
        }
        // The mines have gone on while the order was on its way.
        amount = std::min(amount, std::max(0.0, flows.at(resource).Capacity - planet.Stock[resource]));
        given += amount / rates.at(resource) * rates.at(trader.Takes);
    }
    if (SumOf(wanted) < 1) {
        throw Refusal{409, {"NO_RESOURCES_SET"}};
    }
    constexpr double kNoise = 1e-6;
    if (given > planet.Stock[trader.Takes] + kNoise) {
        throw Refusal{409, {"NOT_ENOUGH_RESOURCES"}};
    }
    planet.Stock[trader.Takes] = std::max(0.0, planet.Stock[trader.Takes] - given);
    Add(planet.Stock, wanted);
    world.Merchants.Traders.erase(planet.Id);
    return {201, ToJson(wanted)};
}

}  // namespace

std::vector<Endpoint> ExchangeEndpoints() {
    return {
        {"GET", "player/me/spaceObject/current/resources/exchange", GetOffer},
        {"POST", "player/me/spaceObject/current/resources/exchange/call", PostCall},
        {"POST", "player/me/spaceObject/current/resources/exchange/reroll", PostReroll},
        {"POST", "player/me/spaceObject/current/resources/exchange/trade", PostTrade},
    };
}

}  // namespace zorna::practice
