#include "practice/game/planets/Prices.h"

#include <algorithm>
#include <cmath>
#include <numeric>

#include "practice/World.h"
#include "practice/endpoints/Refusal.h"
#include "practice/game/staticdata/Resources.h"

namespace zorna::practice {
namespace {

struct Price {
    int Technology;
    double Metal, Crystal, Deuterium;
    double Growth = 1;  ///< from level to level
    Amounts Others = {};
};

const std::vector<Price>& Prices() {
    static const std::vector<Price> all{
        {1, 60, 15, 0, 1.5},
        {2, 76, 38, 0, 1.5},
        {3, 210, 90, 0, 1.5},
        {4, 80, 32, 0, 1.5},
        {12, 950, 400, 190, 1.75},
        {14, 450, 140, 220, 2},
        {15, 900000, 450000, 90000, 2},
        {21, 420, 210, 110, 2},
        {22, 900, 0, 0, 1.6},
        {23, 900, 450, 0, 1.6},
        {24, 900, 900, 0, 1.6},
        {31, 210, 420, 210, 2},
        {33, 0, 50000, 100000, 2, {{"energy", 1000}}},
        {34, 18000, 36000, 0, 2},
        {36, 220, 0, 60, 5},
        {41, 18000, 42000, 21000, 2},
        {42, 19000, 38000, 21000, 2},
        {43, 1900000, 3800000, 1900000, 2},
        {44, 19000, 19000, 1100, 2},

        {113, 0, 850, 420, 2},
        {120, 220, 110, 0, 2},
        {121, 950, 320, 110, 2},
        {114, 0, 4200, 2100, 2},
        {122, 2100, 3900, 1100, 2},
        {106, 210, 950, 220, 2},
        {108, 0, 420, 640, 2},
        {124, 3800, 8200, 3900, 1.75},
        {123, 230000, 410000, 150000, 2},
        {199, 0, 0, 0, 3, {{"energy", 280000}}},
        {115, 420, 0, 640, 2},
        {117, 1900, 4100, 620, 2},
        {118, 9500, 21000, 6100, 2},
        {109, 850, 220, 0, 2},
        {110, 210, 640, 0, 2},
        {111, 950, 0, 0, 2},

        {202, 2200, 1800, 0},
        {203, 6500, 5500, 0},
        {204, 3000, 1000, 0},
        {205, 6500, 3800, 0},
        {206, 20000, 7000, 2000},
        {207, 46000, 14000, 0},
        {208, 11000, 19000, 9000},
        {209, 9500, 6500, 2000},
        {210, 0, 1100, 0},
        {211, 52000, 24000, 15000},
        {212, 0, 2100, 550},
        {213, 58000, 52000, 14000},
        {214, 5200000, 4100000, 1100000},
        {215, 32000, 41000, 14000},
        {217, 2100, 1900, 900},
        {218, 84000, 56000, 21000},
        {219, 8200, 14500, 7800},

        {401, 2100, 0, 0},
        {402, 1600, 500, 0},
        {403, 6200, 2100, 0},
        {404, 21000, 14500, 2000},
        {405, 5200, 3100, 0},
        {406, 52000, 48000, 31000},
        {407, 52000, 51000, 0},
        {408, 11000, 9500, 0},
        {502, 8000, 0, 2100},
        {503, 12000, 2600, 11000},
    };
    return all;
}

/// The price of what a lifeform builds or studies: the higher its slot, the dearer. Beyond the first two slots it needs
/// people, too.
Amounts LifeformPrice(const Technology& technology, std::int64_t level) {
    const int slot = technology.Id % 100;
    const bool isResearch = technology.Type == "lfresearch";
    const double base = isResearch ? 5000 * std::pow(1.35, slot) : 40 * std::pow(2, slot);
    const double metal = std::round(base * std::pow(isResearch ? 1.3 : 1.12, static_cast<double>(level - 1)));
    Amounts price{{"metal", metal}, {"crystal", std::round(metal * 0.6)}};
    if (isResearch) {
        price["deuterium"] = std::round(metal * 0.3);
    } else if (slot > 2) {
        price["population"] = 20000 * (slot - 2) * static_cast<double>(level);
    }
    return price;
}

/// How much metal and crystal a planet can build with in an hour, for each level of what helps it.
struct Worker {
    const char* Type;
    double Work;
    int Helper;
};
constexpr Worker kWorkers[] = {
    {"building", 60000, 14},
    {"research", 20000, 31},
    {"ship", 60000, 21},
    {"defense", 60000, 21},
    {"missile", 60000, 21},
    {"lfbuilding", 6000, 14},
    {"lfresearch", 9000, 31},
};

}  // namespace

Amounts PriceOf(const Technology& technology, std::int64_t level) {
    if (technology.Lifeform) {
        return LifeformPrice(technology, level);
    }
    const auto found = std::ranges::find(Prices(), technology.Id, &Price::Technology);
    if (found == Prices().end()) {
        return {};
    }
    const double growth = std::pow(found->Growth, static_cast<double>(level - 1));
    Amounts price = found->Others;
    price.insert({{"metal", found->Metal}, {"crystal", found->Crystal}, {"deuterium", found->Deuterium}});
    std::erase_if(price, [](const auto& each) { return each.second <= 0; });
    for (auto& [resource, amount] : price) {
        amount = std::round(amount * growth);
    }
    return price;
}

std::int64_t InDarkMatter(const Seat& buyer, const Amounts& resources) {
    constexpr double kAThousandMetal = 1.5;
    std::int64_t sum = 0;
    for (const auto& [type, amount] : resources) {
        const Resource* resource = FindResource(type);
        const double worth = resource != nullptr ? amount * resource->Value : 0;
        const std::int64_t price = std::llround(worth / 1000 * kAThousandMetal * buyer.Shop.PackagePrices);
        sum += worth > 0 ? std::max(price, kLeastPrice) : 0;
    }
    return sum;
}

void PayInDarkMatter(World& world, std::int64_t price, Naming naming) {
    if (world.Player.DarkMatter() < price) {
        const Json missing = naming == Naming::Plain ? Json("darkMatter") : Json{{"name", "darkMatter"}};
        throw Refusal{409, {"MISSING_RESOURCES"}, {{"missingResources", Json::array({missing})}}};
    }
    world.Player.PayDarkMatter(price);
}

std::int64_t LaboratoriesFor(const PlanetState& planets, const Planet& planet) {
    std::vector<std::int64_t> others;
    for (const Planet& other : planets.All) {
        others.push_back(other.Id == planet.Id ? 0 : other.Level(kLaboratory));
    }
    std::ranges::sort(others, std::greater());
    others.resize(std::min<std::size_t>(others.size(), planets.Level(planet, kResearchNetwork)));
    return std::accumulate(others.begin(), others.end(), planet.Level(kLaboratory));
}

std::chrono::seconds DurationOf(
    const PlanetState& planets, const Planet& planet, const Technology& technology, const Amounts& price) {
    const auto worker =
        std::ranges::find(kWorkers, technology.Type, [](const Worker& each) { return std::string_view(each.Type); });
    double work = 0;
    for (const char* resource : {"metal", "crystal"}) {
        const auto found = price.find(resource);
        work += found == price.end() ? 0 : found->second;
    }
    const bool isResearch = technology.Type.ends_with("research");
    const auto nanites = isResearch ? 0 : planet.Level(kNanites);
    const auto helpers =
        technology.Type == "research" ? LaboratoriesFor(planets, planet) : planet.Level(worker->Helper);
    const double anHour = worker->Work * static_cast<double>(1 + helpers) * std::pow(2, static_cast<double>(nanites)) *
                          planets.Speed * planets.Haste;
    return std::chrono::seconds(std::max<std::int64_t>(std::llround(work / anHour * 3600), 1));
}

}  // namespace zorna::practice
