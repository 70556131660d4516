#include <algorithm>
#include <cmath>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/planets/Economy.h"
#include "practice/game/planets/Orders.h"
#include "practice/game/planets/Prices.h"

namespace zorna::practice {
namespace {

constexpr int kFirstShare = 35;
constexpr int kMoreEachTime = 7;
constexpr int kHighestShare = 75;

int& ShareOn(World& world) {
    return world.Merchants.ScrapShares.try_emplace(world.CurrentPlanet().Id, kFirstShare).first->second;
}

Amounts Pays(World& world, const Units& units) {
    Amounts paid;
    for (const auto& [technology, amount] : units) {
        for (const auto& [resource, price] : PriceOf(TechnologyOf(technology))) {
            if (IsPaid(resource)) {
                paid[resource] += price * static_cast<double>(amount * ShareOn(world)) / 100;
            }
        }
    }
    for (auto& [resource, amount] : paid) {
        amount = std::floor(amount);
    }
    return paid;
}

bool IsRoomFor(const World& world, const Amounts& paid) {
    const Planet& planet = world.CurrentPlanet();
    const auto flows = FlowsOf(world, planet);
    return std::ranges::all_of(paid, [&](const auto& each) {
        const auto stock = planet.Stock.find(each.first);
        const double there = stock != planet.Stock.end() ? stock->second : 0;
        return each.second <= 0 || there + each.second <= flows.at(each.first).Capacity;
    });
}

/// The units that the merchant takes: no more than there are, and than the planet has room for their price. What was
/// chosen last gives way.
Units Accepted(World& world, const Json& content) {
    const Planet& planet = world.CurrentPlanet();
    Units units = UnitsIn(content.at("technologies"));
    for (auto& [technology, amount] : units) {
        amount = std::clamp<std::int64_t>(amount, 0, planet.Level(technology));
    }
    if (const auto last = units.find(content.at("lastTechId").get<int>()); last != units.end()) {
        std::int64_t fits = -1;
        for (std::int64_t tooMany = last->second + 1; tooMany - fits > 1;) {
            last->second = fits + (tooMany - fits) / 2;
            (IsRoomFor(world, Pays(world, units)) ? fits : tooMany) = last->second;
        }
        last->second = std::max<std::int64_t>(fits, 0);
    }
    return units;
}

Json OfferFor(World& world, const Units& units, bool isChanged) {
    Json technologies = Json::array();
    for (const auto& [technology, amount] : units) {
        technologies.push_back({{"technologyId", technology}, {"amount", amount}});
    }
    Json bargain = Json::array();
    if (const std::int64_t price = world.Merchants.PriceOfBargain; price > 0) {
        bargain.push_back({{"resource", "darkMatter"}, {"amount", price}});
    }
    return {{"percentage", ShareOn(world)}, {"resources", ToJson(Pays(world, units))}, {"technologies", technologies},
        {"bargainPrice", bargain}, {"techAmountChanged", isChanged}};
}

Answer PostOffer(const Request& request, World& world) {
    const Json content = request.Content();
    if (content.at("bargain")) {
        if (ShareOn(world) >= kHighestShare) {
            throw Refusal{409, {"MAX_BARGAIN_REACHED"}};
        }
        if (world.Player.DarkMatter() < world.Merchants.PriceOfBargain) {
            throw Refusal{409, {"NOT_ENOUGH_DM_TO_BARGAIN"}};
        }
        world.Player.PayDarkMatter(world.Merchants.PriceOfBargain);
        ShareOn(world) = std::min(ShareOn(world) + kMoreEachTime, kHighestShare);
    }
    const Units units = Accepted(world, content);
    return {.Status = 200,
        .Body = OfferFor(world, units, units != UnitsIn(content.at("technologies"))),
        .ChangesNothing = !content.at("bargain")};
}

Answer PostUse(const Request& request, World& world) {
    const Json content = request.Content();
    const Units units = UnitsIn(content.at("technologies"));
    if (SumOf(units) <= 0 || units != Accepted(world, content)) {
        throw Refusal{409, {"NOT_ENOUGH_TECHNOLOGIES_TO_SCRAP"}};
    }
    const Json offer = OfferFor(world, units, false);
    Add(world.CurrentPlanet().Stock, Pays(world, units));
    Take(world.CurrentPlanet().Has, units);
    world.Merchants.ScrapShares.erase(world.CurrentPlanet().Id);
    return {201, offer};
}

}  // namespace

std::vector<Endpoint> ScrapEndpoints() {
    return {
        {"POST", "player/me/spaceObject/current/scrapMerchant", PostOffer},
        {"POST", "player/me/spaceObject/current/scrapMerchant/use", PostUse},
    };
}

}  // namespace zorna::practice
