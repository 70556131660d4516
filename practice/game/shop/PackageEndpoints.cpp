#include <algorithm>
#include <cmath>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/planets/Economy.h"
#include "practice/game/planets/Prices.h"

namespace zorna::practice {
namespace {

constexpr const char* kAll = "allLocalResources";
constexpr std::int64_t kLeast = 10;

struct Rate {
    const char* Resource;
    /// The price of a thousand, in premium currency.
    double Price;
    double Usual;
};
constexpr Rate kRates[] = {{"metal", 1.5, 1.5}, {"crystal", 2.25, 3}, {"deuterium", 4.5, 4.5}};

Json InDarkMatter(std::int64_t amount, std::int64_t usual) {
    return {{"currency", "darkMatter"}, {"amount", amount}, {"originalAmount", usual}};
}

std::int64_t PriceOf(const World& world, const Rate& rate, std::int64_t amount) {
    return std::llround(static_cast<double>(amount) * rate.Price / 1000 * world.Shop.PackagePrices);
}

std::int64_t RoomFor(World& world, const char* resource) {
    const Planet& planet = world.CurrentPlanet();
    const double room = FlowsOf(world, planet).at(resource).Capacity - AmountOf(world, planet, resource);
    return std::max<std::int64_t>(std::llround(std::floor(room)), 0);
}

Json RecordOf(World& world, const Rate& rate) {
    const auto capacity = std::llround(FlowsOf(world, world.CurrentPlanet()).at(rate.Resource).Capacity);
    const std::int64_t room = RoomFor(world, rate.Resource);
    const std::int64_t usual = std::llround(static_cast<double>(capacity) * rate.Usual / 1000);
    return {{"resource", rate.Resource}, {"amount", capacity}, {"actualPurchasableAmount", room},
        {"price", InDarkMatter(PriceOf(world, rate, room), usual)}};
}

Answer GetPackages(const Request&, World& world) {
    Json packages = Json::array();
    Json all = Json::array();
    for (const Rate& rate : kRates) {
        all.push_back(RecordOf(world, rate));
        packages.push_back(
            {{"id", rate.Resource}, {"resources", {all.back()}}, {"minPrice", InDarkMatter(kLeast, kLeast)}});
    }
    packages.push_back({{"id", kAll}, {"resources", all}, {"minPrice", InDarkMatter(kLeast, kLeast)}});
    return {200, packages};
}

Answer PostPackagePurchase(const Request& request, World& world) {
    const Json order = request.Content();
    std::int64_t price = 0;
    Amounts bought;
    for (const Json& wanted : order.at("resources")) {
        const std::string resource = wanted.at("resource");
        const auto rate = std::ranges::find(kRates, resource, [](const Rate& each) { return each.Resource; });
        if (rate == std::end(kRates) || (request.Captures[0] != kAll && request.Captures[0] != resource)) {
            throw Refusal{409, {"RESOURCE_NOT_AVAILABLE_IN_RESOURCE_PACKAGE"}};
        }
        const std::int64_t amount = wanted.at("amount");
        if (amount < 0) {
            throw Refusal{400, {"INPUT_VALIDATION_FAILURE"}};
        }
        bought[resource] = static_cast<double>(std::min(amount, RoomFor(world, rate->Resource)));
        price += amount > 0 ? std::max(PriceOf(world, *rate, amount), kLeast) : 0;
    }
    if (SumOf(bought) < 1) {
        throw Refusal{409, {"RESOURCE_PACKAGE_RESULT_RESOURCE_GAIN_ZERO"}};
    }
    // The price that the player has seen was rounded for each resource.
    const std::int64_t shown = order.at("displayedCosts");
    if (std::abs(shown - price) > static_cast<std::int64_t>(bought.size())) {
        throw Refusal{409, {"RESOURCE_PACKAGE_INVALID_DISPLAY_COSTS"}};
    }
    PayInDarkMatter(world, shown, Naming::Plain);
    Add(world.CurrentPlanet().Stock, bought);
    return {200};
}

}  // namespace

std::vector<Endpoint> PackageEndpoints() {
    return {
        {"GET", "player/me/shop/resource/packages", GetPackages},
        {"POST", "player/me/shop/resource/package/{}/buy", PostPackagePurchase},
    };
}

}  // namespace zorna::practice
