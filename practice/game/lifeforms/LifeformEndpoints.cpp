#include <algorithm>
#include <utility>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/planets/Orders.h"
#include "practice/game/planets/Prices.h"
#include "practice/game/planets/Yields.h"

namespace zorna::practice {
namespace {

using namespace std::chrono_literals;

constexpr int kLifeforms = 4;
/// How long people stay at least where they have settled.
constexpr auto kLeastStay = 10min;
constexpr auto kBetweenFreeResets = 7 * 24h;
constexpr auto kRestorable = 24h;

/// How many people each slot needs, by tier.
constexpr std::int64_t kPeople[TechTree::kTiers][TechTree::kSlots] = {
    {30'000, 40'000, 45'000, 200'000, 600'000, 1'000'000},
    {300'000, 600'000, 900'000, 1'200'000, 2'400'000, 3'000'000},
    {100'000, 150'000, 200'000, 400'000, 600'000, 900'000},
};

std::int64_t ArtifactPrice(int tier) { return 100 + 100 * tier; }
std::int64_t ResetPrice(int tier) { return 2000 + 2000 * tier; }

/// What a lifeform can research in a slot.
int TechnologyFor(int lifeform, int tier, int slot) {
    return 10200 + 1000 * lifeform + TechTree::kSlots * (tier - 1) + slot;
}

Planet& Inhabited(World& world) {
    Planet& planet = world.CurrentPlanet();
    if (planet.IsMoon() || planet.Lifeform == 0) {
        throw Refusal{409, {"LIFEFORMS_DO_NOT_EXIST_ON_SPACE_OBJECT_TYPE"}};
    }
    return planet;
}

/// The current planet; refused when its people have no place to study.
Planet& Studying(World& world) {
    Planet& planet = Inhabited(world);
    if (planet.Level(SchoolOf(planet.Lifeform)) == 0) {
        throw Refusal{409, {"LIFEFORM_TECHNOLOGY_TREE_LOCKED"}};
    }
    return planet;
}

/// Gives a newcomer's planet what would take him more than an evening to build: a school, homes and farms for as many
/// people as the first three slots need, and these people, too.
void BringAlong(Planet& planet) {
    for (const auto& [building, least] : {std::pair(HomesOf(planet.Lifeform), 17),
             std::pair(FarmOf(planet.Lifeform), 16), std::pair(SchoolOf(planet.Lifeform), 1)}) {
        std::int64_t& level = planet.Has[building];
        level = std::max<std::int64_t>(level, least);
    }
    planet.Stock["population"] = CapacityAt("population", planet.Level(HomesOf(planet.Lifeform)));
    planet.Stock["food"] = std::max(planet.Stock["food"], 100.0);
}

/// Lets the people of the planet make room for those of another lifeform.
void MovePeople(Planet& planet, int lifeform) {
    double& people = planet.Stock["population"];
    planet.PeopleAway[planet.Lifeform] = std::exchange(people, 0);
    if (const auto back = planet.PeopleAway.find(lifeform); back != planet.PeopleAway.end()) {
        people = back->second;
    } else if (lifeform != 0) {
        // Settlers may have waited for a lifeform. Otherwise the new ones fill their homes.
        people =
            std::max(std::exchange(planet.PeopleAway[0], 0), CapacityAt("population", planet.Level(HomesOf(lifeform))));
    }
}

Answer PatchLifeform(const Request& request, World& world) {
    Planet& planet = world.CurrentPlanet();
    const Json id = request.Content().at("id");
    const int lifeform = id.is_null() ? 0 : std::stoi(id.get<std::string>());
    if (planet.IsMoon()) {
        throw Refusal{409, {"LIFEFORMS_DO_NOT_EXIST_ON_SPACE_OBJECT_TYPE"}};
    }
    const Json& known = world.Player.Record.at("lifeforms").at("discovered");
    const bool isKnown =
        std::ranges::any_of(known, [lifeform](const Json& each) { return each.at("lifeformId") == lifeform; });
    if (lifeform != 0 && !isKnown) {
        throw Refusal{409, {"LIFEFORM_NOT_DISCOVERED"}};
    }
    if (lifeform != planet.Lifeform && world.Now() < planet.SettledAt + kLeastStay) {
        throw Refusal{409, {"LIFEFORM_DEACTIVATION_DEBUFF"}};
    }
    // What the lifeform has begun ends. Its buildings stay, and it finds them again when it comes back.
    for (const char* queue : {"lifeformConstruction", "lifeformResearch"}) {
        for (const Order& order : std::exchange(planet.Queues[queue], {})) {
            Add(planet.Stock, order.Work.Paid);
        }
    }
    MovePeople(planet, lifeform);
    planet.Lifeform = lifeform;
    planet.Tree = {};
    planet.SettledAt = lifeform != 0 ? world.Now() : Moment{};
    if (world.Planets.Haste > 1 && lifeform != 0) {
        BringAlong(planet);
    }
    return {204};
}

std::string ObstacleTo(const TechTree& tree, int tier, int slot) {
    if (tier > 1 && tree.ChosenIn(tier - 1).size() < TechTree::kSlots) {
        return "previousTierNotFullySelected";
    }
    return slot > 1 && !tree.ChosenIn(tier).contains(slot - 1) ? "previousSlotNotSelected" : "";
}

Json SlotsOf(const TechTree& tree, int tier) {
    Json slots = Json::array();
    for (int slot = 1; slot <= TechTree::kSlots; ++slot) {
        const auto chosen = tree.ChosenIn(tier).find(slot);
        const bool isFree = chosen == tree.ChosenIn(tier).end();
        const std::string obstacle = ObstacleTo(tree, tier, slot);
        slots.push_back({{"slot", slot},
            {"requiredPopulation", {{{"tier", tier}, {"amount", kPeople[tier - 1][slot - 1]}}}},
            {"lockedReasons", obstacle.empty() ? Json::array() : Json::array({{{"reason", obstacle}}})},
            {"technologyId", isFree ? Json() : Json(chosen->second)}});
    }
    return slots;
}

Json Reason(const char* reason) { return Json::array({{{"reason", reason}}}); }

Json ActionsOf(const World& world, const TechTree& tree, int tier) {
    const auto found = tree.Tiers.find(tier);
    const TechTree::Tier state = found != tree.Tiers.end() ? found->second : TechTree::Tier();
    const bool isEmpty = state.Chosen.empty();
    const bool isFree = state.FreeFrom <= world.Now();
    const bool isRestorable = isEmpty && !state.Before.empty() && world.Now() < state.RestorableUntil;
    Json free{{"type", "resetFree"}, {"costs", Json::array()}, {"notPossibleReasons", Json::array()}};
    Json paid{{"type", "resetWithDM"}, {"costs", {{{"resource", "darkMatter"}, {"amount", ResetPrice(tier)}}}},
        {"notPossibleReasons", Json::array()}};
    Json restore{{"type", "restore"}, {"costs", Json::array()}, {"notPossibleReasons", Json::array()},
        {"technologies", Json::array()}};
    if (isEmpty) {
        free["notPossibleReasons"] = paid["notPossibleReasons"] = Reason("noSlotSelected");
    } else if (!isFree) {
        free["notPossibleReasons"] = {{{"reason", "cooldown"}, {"cooldown", UnixTime(state.FreeFrom)}}};
    }
    if (isRestorable) {
        restore["possibleUntil"] = UnixTime(state.RestorableUntil);
        for (const auto& [slot, technology] : state.Before) {
            restore["technologies"].push_back({{"slot", slot}, {"technologyId", technology}});
        }
    } else {
        restore["notPossibleReasons"] = Reason("noRestoreAvailable");
    }
    return {free, paid, restore};
}

Answer GetTiers(const Request&, World& world) {
    const Planet& planet = Studying(world);
    Json tiers = Json::array();
    for (int tier = 1; tier <= TechTree::kTiers; ++tier) {
        tiers.push_back(
            {{"tier", tier}, {"actions", ActionsOf(world, planet.Tree, tier)}, {"slots", SlotsOf(planet.Tree, tier)}});
    }
    return {200, tiers};
}

/// What can be chosen for a slot. The options are the same each time, until one is taken.
Answer GetOptions(const Request& request, World& world) {
    const Planet& planet = Studying(world);
    const int tier = std::stoi(request.Captures[0]);
    const int slot = std::stoi(request.Captures[1]);
    const auto offer = [&](int lifeform) {
        const int technology = TechnologyFor(lifeform, tier, slot);
        return Json{{"technologyId", technology}, {"technologyLevel", planet.Level(technology)}, {"chance", 100},
            {"artifactCosts", nullptr}, {"notPossibleReasons", nullptr}};
    };
    Json random = Json::array();
    Json bought = Json::array();
    for (int lifeform = 1; lifeform <= kLifeforms; ++lifeform) {
        random.push_back(offer(lifeform));
        random.back()["chance"] = lifeform == planet.Lifeform ? 40 : 20;
        if (lifeform != planet.Lifeform) {
            bought.push_back(offer(lifeform));
            bought.back()["artifactCosts"] = ArtifactPrice(tier);
        }
    }
    return {200,
        {{{"option", "guaranteed"}, {"technologies", {offer(planet.Lifeform)}}},
            {{"option", "random"}, {"technologies", random}}, {{"option", "artifacts"}, {"technologies", bought}}}};
}

void PayArtifacts(World& world, std::int64_t price) {
    Json& owned = world.Player.Record["lifeforms"]["artifacts"]["current"];
    if (owned.get<std::int64_t>() < price) {
        throw Refusal{409, {"LIFEFORM_MISSING_ARTIFACTS"}};
    }
    owned = owned.get<std::int64_t>() - price;
}

Answer PostSlot(const Request& request, World& world) {
    Planet& planet = Studying(world);
    const int tier = std::stoi(request.Captures[0]);
    const int slot = std::stoi(request.Captures[1]);
    TechTree::Slots& chosen = planet.Tree.Tiers[tier].Chosen;
    if (chosen.contains(slot)) {
        throw Refusal{409, {"LIFEFORM_RESEARCH_SLOT_ALREADY_SELECTED"}};
    }
    if (!ObstacleTo(planet.Tree, tier, slot).empty()) {
        throw Refusal{409, {"LIFEFORM_TECHNOLOGY_TREE_LOCKED"}};
    }
    const Json wanted = request.Content();
    int lifeform = planet.Lifeform;
    if (wanted.at("option") == "artifacts") {
        PayArtifacts(world, ArtifactPrice(tier));
        lifeform = std::stoi(wanted.at("lifeformId").get<std::string>());
    } else if (wanted.at("option") == "random") {
        lifeform = 1 + (planet.Id + tier + 3 * slot) % kLifeforms;
    }
    chosen[slot] = TechnologyFor(lifeform, tier, slot);
    planet.Has.emplace(chosen[slot], 0);
    return {204};
}

/// Ends the research of these slots and gives back what it has cost.
void CallOff(Planet& planet, const TechTree::Slots& slots) {
    std::erase_if(planet.Queues["lifeformResearch"], [&](const Order& order) {
        const bool isGone =
            std::ranges::any_of(slots, [&](const auto& slot) { return slot.second == order.Technology; });
        if (isGone) {
            Add(planet.Stock, order.Work.Paid);
        }
        return isGone;
    });
}

Answer DeleteTier(const Request& request, World& world) {
    Planet& planet = Studying(world);
    const int number = std::stoi(request.Captures[0]);
    TechTree::Tier& tier = planet.Tree.Tiers[number];
    if (tier.Chosen.empty()) {
        throw Refusal{409, {"LIFEFORM_RESEARCH_RESET_TIER_NO_SLOT_SELECTED"}};
    }
    if (request.Parameter("purchase") == "true") {
        PayInDarkMatter(world, ResetPrice(number));
    } else if (world.Now() < tier.FreeFrom) {
        throw Refusal{409, {"LIFEFORM_RESEARCH_FREE_RESET_TIER_COOLDOWN"}};
    } else {
        tier.FreeFrom = world.Now() + kBetweenFreeResets;
    }
    CallOff(planet, tier.Chosen);
    tier.Before = std::exchange(tier.Chosen, {});
    tier.RestorableUntil = world.Now() + kRestorable;
    return {204};
}

Answer PostRestore(const Request& request, World& world) {
    TechTree::Tier& tier = Studying(world).Tree.Tiers[std::stoi(request.Captures[0])];
    if (!tier.Chosen.empty()) {
        throw Refusal{409, {"LIFEFORM_RESEARCH_SLOT_ALREADY_SELECTED"}};
    }
    if (tier.Before.empty() || tier.RestorableUntil <= world.Now()) {
        throw Refusal{409, {"LIFEFORM_RESEARCH_RESET_TIER_NO_SLOT_SELECTED"}};
    }
    tier.Chosen = std::exchange(tier.Before, {});
    return {204};
}

}  // namespace

std::vector<Endpoint> LifeformEndpoints() {
    return {
        {"PATCH", "player/me/spaceObject/current/lifeform", PatchLifeform},
        {"GET", "player/me/spaceObject/current/lifeform/research/tiers", GetTiers},
        {"GET", "player/me/spaceObject/current/lifeform/research/tier/{}/slot/{}/selectOptions", GetOptions},
        {"POST", "player/me/spaceObject/current/lifeform/research/tier/{}/slot/{}", PostSlot},
        {"DELETE", "player/me/spaceObject/current/lifeform/research/tier/{}", DeleteTier},
        {"POST", "player/me/spaceObject/current/lifeform/research/tier/{}/restore", PostRestore},
    };
}

}  // namespace zorna::practice
