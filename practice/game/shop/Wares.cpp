/*
 * Turns the item ids of the static data into wares with a kind, a strength and a price, and
 * decides whether and how each works on the current planet. The list is built once and kept, so
 * the references that WareOf returns stay valid. WhyNot has to be asked before Use, which takes
 * the first order of a queue and replaces a stronger effect without a check of its own. A lasting
 * effect is a buff on the planet that holds the item's id and its end.
 */
#include "practice/game/shop/Wares.h"

#include <algorithm>

#include "practice/game/planets/Orders.h"
#include "practice/game/staticdata/Sets.h"

namespace zorna::practice {
namespace {

using namespace std::chrono_literals;

constexpr auto kWeek = 7 * 24h;
constexpr std::string_view kEffects[] = {"metal", "crystal", "deuterium", "energy", "wings"};
/// The queue that each kind of item shortens.
constexpr std::pair<std::string_view, const char*> kShortened[] = {
    {"building", "construction"}, {"research", "research"}, {"ships", "production"}};

// Null for a kind that shortens no queue; the price, WhyNot and Use all branch on that.
const char* QueueOf(const Ware& ware) {
    const auto found = std::ranges::find(kShortened, ware.Kind, &std::pair<std::string_view, const char*>::first);
    return found != std::end(kShortened) ? found->second : nullptr;
}

bool HasEffect(const Ware& ware) { return std::ranges::find(kEffects, ware.Kind) != std::end(kEffects); }

}  // namespace

// Strength 30 is sold at three quarters: metal-30 costs 2250 instead of 3000. The result 0 tells
// the endpoints that a ware cannot be bought.
std::int64_t Ware::Price() const { return Kind == "friends" ? 0 : Strength == 30 ? OldPrice() * 3 / 4 : OldPrice(); }

std::int64_t Ware::OldPrice() const {
    // Time costs about as much as where an order is accelerated.
    return Kind == "class" ? 4000 : QueueOf(*this) != nullptr ? 10 * Strength : Strength > 0 ? 100 * Strength : 12'000;
}

const std::vector<Ware>& Wares() {
    static const std::vector<Ware> all = [] {
        std::vector<Ware> wares;
        for (const Json& item : ItemsIn("en_GB")) {
            const std::string id = item.at("id");
            const std::size_t dash = id.find_last_of('-');
            // A digit at the end marks a strength, not the dash alone: metal-30 splits into metal
            // and 30, while northern-lights keeps its whole id as the kind and gets strength 0.
            const bool isGraded = dash != std::string::npos && std::isdigit(id.back()) != 0;
            wares.push_back(
                {id, id.substr(0, isGraded ? dash : id.size()), isGraded ? std::stoi(id.substr(dash + 1)) : 0});
        }
        return wares;
    }();
    return all;
}

const Ware& WareOf(const std::string& id) {
    const auto ware = std::ranges::find(Wares(), id, &Ware::Id);
    if (ware == Wares().end()) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "item"}}};
    }
    return *ware;
}

Buff* EffectOf(Planet& planet, const Ware& ware) {
    // Use changes a running effect in place, so the first match is enough. The dash in the prefix
    // keeps a kind from matching a longer one that begins with the same letters.
    const auto buff =
        std::ranges::find_if(planet.Buffs, [&](const Buff& each) { return each.Item.starts_with(ware.Kind + "-"); });
    return HasEffect(ware) && buff != planet.Buffs.end() ? &*buff : nullptr;
}

std::optional<Unusable> WhyNot(World& world, const Ware& ware) {
    Planet& planet = world.CurrentPlanet();
    // Besides telling the player, this is what lets Use call front() on the queue.
    if (const char* queue = QueueOf(ware); queue != nullptr && world.Planets.QueueOf(planet, queue).empty()) {
        return Unusable{
            "ItemActivationNoBuildListEntry", "ITEM_ACTIVATION_NO_BUILD_LIST_ENTRY", {{"buildListType", queue}}};
    }
    if (planet.IsMoon() && (ware.Kind == "fields" || HasEffect(ware))) {
        return Unusable{"ItemNotActivatableOnSpaceObjectType", "ITEM_NOT_ACTIVATABLE_ON_SPACE_OBJECT_TYPE",
            {{"spaceObjectType", "moon"}}};
    }
    const Buff* effect = EffectOf(planet, ware);
    // A running metal-20 rules out metal-10, while the same or a higher strength passes.
    if (effect != nullptr && WareOf(effect->Item).Strength > ware.Strength) {
        return Unusable{"ItemActivationLowerGrade", "ITEM_ACTIVATION_LOWER_GRADE"};
    }
    if (ware.Kind == "class" && world.Player.Record.at("classId") == ware.Strength) {
        return Unusable{"ItemAlreadyInUse", "ITEM_ALREADY_IN_USE"};
    }
    if (ware.Kind == "northern-lights" && planet.Record.value("achievementSkin", Json()) == ware.Id + ".png") {
        return Unusable{"ItemAlreadyInUse", "ITEM_ALREADY_IN_USE"};
    }
    if (ware.Kind == "friends") {
        return Unusable{"ItemActivationNotAllowed", "ITEM_NOT_ACTIVATABLE"};
    }
    return std::nullopt;
}

void Use(World& world, const Ware& ware) {
    Planet& planet = world.CurrentPlanet();
    if (const char* queue = QueueOf(ware)) {
        Queue& orders = world.Planets.QueueOf(planet, queue);
        // The end is not moved past now: with 10 minutes left, an item of 30 minutes lets the
        // order end at this moment and not 20 minutes ago.
        orders.front().End = std::max(orders.front().End - std::chrono::minutes(ware.Strength), world.Now());
        world.Planets.FinishOrders();
        Schedule(orders, world.Now());
    } else if (ware.Kind == "fields") {
        planet.Fields += ware.Strength;
    } else if (ware.Kind == "class") {
        world.Player.Record["classId"] = ware.Strength;
    } else if (Buff* effect = EffectOf(planet, ware)) {
        // The same item adds its time to what is left. One of another strength takes the place of what is left.
        const Moment from = effect->Item == ware.Id ? effect->End : world.Now();
        *effect = {ware.Id, from + std::chrono::duration_cast<std::chrono::seconds>(kWeek)};
    } else if (HasEffect(ware)) {
        // Reached only when no effect of this kind is running, so Use does not give a planet two
        // buffs of one kind.
        planet.Buffs.push_back({ware.Id, world.Now() + std::chrono::duration_cast<std::chrono::seconds>(kWeek)});
    }
}

}  // namespace zorna::practice
