/*
 * Sells mined resources for dark matter, up to what the storage of the current planet still has
 * room for. The offers price the whole room of each resource, while a purchase names its own
 * amounts together with the price that the player was shown. The purchase computes the price again
 * and accepts the shown one if the two are close enough. Its checks run before the payment, and
 * the stock is filled last.
 */
#include <algorithm>
#include <cmath>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/planets/Economy.h"
#include "practice/game/planets/Prices.h"
#include "practice/game/staticdata/Resources.h"

namespace zorna::practice {
namespace {

constexpr const char* kAll = "allLocalResources";
/// What costs a quarter less than usual, everywhere.
constexpr const char* kOnOffer = "crystal";

Json Price(std::int64_t amount, std::int64_t usual) {
    return {{"currency", "darkMatter"}, {"amount", amount}, {"originalAmount", usual}};
}

std::int64_t RoomFor(const World& world, const std::string& resource) {
    const Planet& planet = world.CurrentPlanet();
    // A stock above its capacity makes this negative, which the next line turns into 0. Fractions
    // are cut off: 1000.9 of room allows 1000.
    const double room = FlowsOf(world, planet).at(resource).Capacity - AmountOf(world, planet, resource);
    return std::max<std::int64_t>(std::llround(std::floor(room)), 0);
}

/// An offer to fill the storage. Both of its prices are for what fits in now, so that they can be compared.
Json RecordOf(const World& world, const std::string& resource) {
    const std::int64_t room = RoomFor(world, resource);
    const std::int64_t price = InDarkMatter(world, {{resource, static_cast<double>(room)}});
    // The usual price is derived back from the reduced one: a price of 300 for the resource on
    // offer gives 300 / 0.75 = 400 as the original amount.
    const std::int64_t usual = resource == kOnOffer ? std::llround(static_cast<double>(price) / 0.75) : price;
    return {
        {"resource", resource}, {"amount", room}, {"actualPurchasableAmount", room}, {"price", Price(price, usual)}};
}

Answer GetPackages(const Request&, World& world) {
    const Json least = Price(kLeastPrice, kLeastPrice);
    Json packages = Json::array();
    Json all = Json::array();
    for (const std::string& resource : MinedResources()) {
        all.push_back(RecordOf(world, resource));
        packages.push_back({{"id", resource}, {"resources", {all.back()}}, {"minPrice", least}});
    }
    packages.push_back({{"id", kAll}, {"resources", all}, {"minPrice", least}});
    return {200, packages};
}

Answer PostPackagePurchase(const Request& request, World& world) {
    const Json order = request.Content();
    std::int64_t price = 0;
    Amounts bought;
    for (const Json& wanted : order.at("resources")) {
        const std::string resource = wanted.at("resource");
        // A package named after one resource takes that one alone, while kAll takes any mix of
        // mined resources.
        if (!std::ranges::count(MinedResources(), resource) ||
            (request.Captures[0] != kAll && request.Captures[0] != resource)) {
            throw Refusal{409, {"RESOURCE_NOT_AVAILABLE_IN_RESOURCE_PACKAGE"}};
        }
        const std::int64_t amount = wanted.at("amount");
        // Has to come before the sum, since a negative entry would lower the price of the others.
        if (amount < 0) {
            throw Refusal{400, {"INPUT_VALIDATION_FAILURE"}};
        }
        bought[resource] = static_cast<double>(std::min(amount, RoomFor(world, resource)));
        price += InDarkMatter(world, {{resource, static_cast<double>(amount)}});
    }
    // Covers full stores as well as an empty list, before any dark matter is spent.
    if (SumOf(bought) < 1) {
        throw Refusal{409, {"RESOURCE_PACKAGE_RESULT_RESOURCE_GAIN_ZERO"}};
    }
    // The price that the player has seen was rounded for each resource.
    const std::int64_t shown = order.at("displayedCosts");
    // Allows a difference of one for each resource bought: with three of them and a computed price
    // of 1000, shown costs from 997 to 1003 pass.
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
