/*
 * Judges what somebody wants done on a planet: which level it leads to, what it costs, what is
 * lacking, how long it takes and what stands against it. The figures build on one another: Missing
 * compares the stock with Price, and Price asks Level, which counts the orders still in the
 * queues. ObstaclesTo walks one of two ordered tables of small predicates, one for building and
 * one for tearing down, and gathers the obstacles that apply. World and planet are only read, so
 * an answer holds until the queues, levels or stocks change.
 */
#include "practice/game/planets/Rules.h"

#include <algorithm>
#include <cmath>

#include "core/enums/Technologies.h"
#include "practice/World.h"
#include "practice/game/Perks.h"
#include "practice/game/lifeforms/Gifts.h"
#include "practice/game/planets/Economy.h"
#include "practice/game/planets/Prices.h"

namespace zorna::practice {
namespace {

/// All orders for a planet, also those that wait.
std::vector<const Order*> OrdersFor(const Plan& plan) {
    std::vector<const Order*> orders;
    // Research orders lie in the state shared by the planets, not in the planet's own queues, so
    // both places have to be read. Without this loop a level of research under way would be
    // offered a second time.
    for (const Order& order : plan.In.Planets.Research) {
        orders.push_back(&order);
    }
    for (const auto& [name, queue] : plan.On.Queues) {
        for (const Order& order : queue) {
            orders.push_back(&order);
        }
    }
    return orders;
}

/// How many units or levels of a technology are ordered and not there yet.
std::int64_t Ordered(const Plan& plan, int technology) {
    std::int64_t count = 0;
    for (const Order* order : OrdersFor(plan)) {
        if (order->Technology == technology) {
            // A batch counts with what is still to come, because delivered units are already in
            // the planet's level: 10 ordered and 4 delivered count as 6. An upgrade counts as 1
            // and a demolition as 0, so tearing down never lowers the sum.
            count += order->Mode == "Build" ? order->Work.Amount - order->Delivered : order->Mode == "Upgrade" ? 1 : 0;
        }
    }
    return count;
}

std::int64_t Expected(const Plan& plan, int technology) {
    return plan.On.Level(technology) + Ordered(plan, technology);
}

// Looks at the front of the queue alone. A building that waits further back is not being worked on
// yet and does not close anything.
bool IsBeingBuilt(const Plan& plan, int building) {
    const auto queue = plan.On.Queues.find("construction");
    return queue != plan.On.Queues.end() && !queue->second.empty() && queue->second.front().Technology == building;
}

bool IsBusy(const Plan& plan, const char* queue) {
    const auto found = plan.On.Queues.find(queue);
    return found != plan.On.Queues.end() && !found->second.empty();
}

std::int64_t RoomForMissiles(const Plan& plan) {
    // A silo level gives 10 places; an interceptor takes one and an interplanetary missile two.
    // With silo 3, 10 interceptors and 5 interplanetary missiles, 30 - 10 - 10 leaves 10. Ordered
    // missiles take room at once, while an ordered silo level gives none before it is there.
    return 10 * plan.On.Level(kSilo) - Expected(plan, kInterceptor) - 2 * Expected(plan, kInterplanetary);
}

bool IsAsleep(const Plan& plan) { return plan.In.Planets.AreAsleep; }
bool IsElsewhere(const Plan& plan) {
    return !std::ranges::count(plan.What.Places, plan.On.IsMoon() ? "moon" : "planet");
}
/// Whether a technology belongs to another lifeform. Research is the planet's own when it was chosen for one of its
/// slots.
bool IsOfOtherPeople(const Plan& plan) {
    // A technology whose lifeform is 0 belongs to nobody in particular and passes.
    return plan.What.Type == "lfresearch" ? !plan.On.Tree.Holds(plan.What.Id)
                                          : plan.What.Lifeform && plan.What.Lifeform != plan.On.Lifeform;
}
bool LacksPrerequisites(const Plan& plan) { return !HasPrerequisites(plan); }
bool IsForAnotherClass(const Plan& plan) {
    static const std::map<int, int> classes{{217, 1}, {218, 2}, {219, 3}};
    const auto found = classes.find(plan.What.Id);
    return found != classes.end() && plan.In.Player.Record.at("classId") != found->second;
}
bool IsSecondDome(const Plan& plan) {
    const bool isDome = plan.What.Id == 407 || plan.What.Id == 408;
    // Counts the domes that are there, those ordered and those now wanted. The first passes with 0
    // + 1, but a plan for two at once is refused even on an empty planet.
    return isDome && Expected(plan, plan.What.Id) + plan.Units > 1;
}
bool IsSiloFull(const Plan& plan) {
    return plan.What.Type == "missile" &&
           RoomForMissiles(plan) < plan.Units * (plan.What.Id == kInterplanetary ? 2 : 1);
}
bool IsPlanetFull(const Plan& plan) {
    // The repair dock may be built on a full planet, in step with UsedFields, which does not count
    // it. The comparison includes equality because the new level itself needs a free field.
    return plan.What.Type == "building" && plan.What.Id != kRepairDock && ClaimedFields(plan.On) >= FieldsOf(plan.On);
}
bool IsWorkshopClosed(const Plan& plan) {
    // Units wait while the shipyard or the nanites are being built, research while the laboratory
    // is. The type is compared as a whole, so "lfresearch" is not held up by the laboratory.
    return IsUnit(plan.What) ? IsBeingBuilt(plan, kShipyard) || IsBeingBuilt(plan, kNanites)
                             : plan.What.Type == "research" && IsBeingBuilt(plan, kLaboratory);
}
// The counterpart of IsWorkshopClosed: a building must not change while it is in use. Research is
// shared, so a study started from one planet blocks the laboratories of the others too.
bool IsAtWork(const Plan& plan) {
    const bool isYard = plan.What.Id == kShipyard || plan.What.Id == kNanites;
    return (isYard && IsBusy(plan, "production")) || (plan.What.Id == kLaboratory && !plan.In.Planets.Research.empty());
}
bool IsBeingTornDown(const Plan& plan) {
    return std::ranges::any_of(OrdersFor(plan),
        [&](const Order* order) { return order->Technology == plan.What.Id && order->Mode == "Demolish"; });
}
bool IsQueueFull(const Plan& plan) {
    constexpr std::size_t kUnitOrders = 10;
    const std::string name = QueueFor(plan.What);
    const auto own = plan.On.Queues.find(name);
    // Research is counted in the shared list, other orders in the planet's own queue. A queue that
    // does not exist yet counts as empty.
    const std::size_t taken =
        name == "research"            ? plan.In.Planets.Research.size()
        : own != plan.On.Queues.end() ? own->second.size()
                                      : 0;
    return taken >= (IsUnit(plan.What) ? kUnitOrders : static_cast<std::size_t>(BuildListSlots(plan.In)));
}
bool IsTooDear(const Plan& plan) { return !plan.Missing().empty(); }

bool IsForGood(const Plan& plan) {
    // The ending "research" covers "lfresearch" as well.
    return plan.What.Type.ends_with("research") || IsUnit(plan.What) || plan.What.Id == kTerraformer ||
           plan.What.Id == kRepairDock || plan.What.Id == kMoonbase;
}
bool IsNotThere(const Plan& plan) { return plan.On.Level(plan.What.Id) < 1; }
bool HoldsMissiles(const Plan& plan) {
    return plan.What.Id == kSilo && Expected(plan, kInterceptor) + Expected(plan, kInterplanetary) > 0;
}
// Ordered counts no demolitions, so they need the second check. Without it the same level could be
// put up for demolition twice.
bool IsOrdered(const Plan& plan) { return Ordered(plan, plan.What.Id) > 0 || IsBeingTornDown(plan); }

/// The share of the usual time that something takes with the help of the planet's people and of who serves the player.
double ShareOfTime(const World& world, const Planet& planet, const std::string& type) {
    const auto people = [&](const char* gift) { return GiftsOf(world, planet, gift); };
    return type.ends_with("research")   ? people("technologyTreeBonusPercentage") * TimesOf(world, Perk::StudyTime)
           : type.ends_with("building") ? people("buildTimeReduction")
           : type == "ship"             ? people("productionBuildTimeReduction")
                                        : 1;
}

// One row of a table: the obstacle to report and the test that finds it. Obstacle holds string
// views, so a new row needs texts that outlive the table, such as literals.
struct Rule {
    Obstacle Forbids;
    bool (*Applies)(const Plan&);
};

// The order of the rows is the order in which callers receive the obstacles, so moving a row
// changes which one comes first.
const std::vector<Rule>& RulesOfBuilding() {
    static const std::vector<Rule> rules{
        {kVacation, IsAsleep},
        {{"NotBuildableOnLocation", "WRONG_SPACE_OBJECT_TYPE"}, IsElsewhere},
        {{"LifeformTechnologyNotSelected", "LIFEFORM_REQUIRED"}, IsOfOtherPeople},
        {{"MissingPrerequisites", "MISSING_PREREQUISITES"}, LacksPrerequisites},
        {{"WrongCharacterClass", "WRONG_CHARACTER_CLASS"}, IsForAnotherClass},
        {{"MaxLevelReached", "TECHNOLOGY_BUILD_LIMIT"}, IsSecondDome},
        {{"CapacityFull", "MISSILE_CAPACITY"}, IsSiloFull},
        {{"NotEnoughFields", "NOT_ENOUGH_FIELDS"}, IsPlanetFull},
        {{"TechnologyUnderConstruction", "CONSTRUCTION_IN_PROGRESS"}, IsWorkshopClosed},
        {{"TechnologyBusy", "BUILDING_IS_BUSY"}, IsAtWork},
        {{"TechnologyUnderDemolition", "TECHNOLOGY_BUILD_LIST_ACTION_IN_PROGRESS"}, IsBeingTornDown},
        {kQueueFull, IsQueueFull},
        {kMissingResources, IsTooDear},
    };
    return rules;
}

const std::vector<Rule>& RulesOfDemolition() {
    static const std::vector<Rule> rules{
        {kVacation, IsAsleep},
        {{"TechnologyNotDemolishable", "TECHNOLOGY_NOT_DEMOLISHABLE"}, IsForGood},
        {{"MinLevelReached", "NOT_DEMOLISHABLE_LOWEST_LEVEL_REACHED"}, IsNotThere},
        {{"NotDemolishableMissileSiloOccupied", "NOT_DEMOLISHABLE_MISSILE_SILO_OCCUPIED"}, HoldsMissiles},
        {{"TechnologyUnderConstruction", "TECHNOLOGY_BUILD_LIST_ACTION_IN_PROGRESS"}, IsOrdered},
        {{"TechnologyBusy", "BUILDING_IS_BUSY"}, IsAtWork},
        {kQueueFull, IsQueueFull},
        {kMissingResources, IsTooDear},
    };
    return rules;
}

}  // namespace

std::int64_t Plan::Level() const {
    const std::int64_t now = In.Planets.Level(On, What.Id);
    // A building at level 5 with two upgrades in the queue gives 5 + 2 + 1 = 8. A demolition
    // concerns the level that stands now, here 5, and IsOrdered refuses it while upgrades are
    // waiting.
    return IsDemolition ? now : now + Ordered(*this, What.Id) + 1;
}

Amounts Plan::Price() const {
    // Units are priced singly here and multiplied below. The lower bound of 1 matters for tearing
    // down something at level 0: the plan is refused, yet its price is still asked for.
    Amounts price = PriceOf(What, IsUnit(What) ? 1 : std::max<std::int64_t>(Level(), 1));
    if (IsDemolition) {
        std::erase_if(price, [](const auto& each) { return !IsPaid(each.first); });
    }
    // Tearing down costs half the price of the level, less the discount. Without ion technology
    // the share is 100 / 200 = 0.5, with level 10 it is 60 / 200 = 0.3. The result is rounded
    // down, so 1001 at half price becomes 500.
    const double share = static_cast<double>(100 - DemolitionDiscount(In.Planets)) / 200;
    for (auto& [resource, amount] : price) {
        if (IsDemolition) {
            amount = std::floor(amount * share);
        } else if (IsPaid(resource)) {
            // What IsPaid rejects is not used up by a purchase, so it stays the same however many
            // units are ordered.
            amount *= static_cast<double>(Units);
        }
    }
    return price;
}

Amounts Plan::Missing() const {
    Amounts missing;
    for (const auto& [resource, amount] : Price()) {
        const double there = AmountOf(In, On, resource);
        if (there < amount) {
            // Rounded up, so that a lack of 0.5 shows as 1 and never as nothing. Resources in full
            // supply get no entry, which lets IsTooDear rely on an empty map.
            missing[resource] = std::ceil(amount - there);
        }
    }
    return missing;
}

std::chrono::seconds Plan::Duration() const {
    // The time of one unit is rounded first and then multiplied, so the price of a single unit
    // must go in. Passing Price() for units would count their number twice.
    return TimeFor(In, On, What, IsUnit(What) ? PriceOf(What) : Price()) * Units;
}

std::chrono::seconds TimeFor(
    const World& world, const Planet& planet, const Technology& technology, const Amounts& price) {
    const auto usual = DurationOf(world.Planets, planet, technology, price);
    const double takes = static_cast<double>(usual.count()) * ShareOfTime(world, planet, technology.Type);
    // Nothing takes less than a second: a usual time of 1 second at a share of 0.4 would round to
    // 0 and is raised to 1. For units the bound holds for each one, so 100 of them take at least
    // 100 seconds.
    return std::chrono::seconds(std::max<std::int64_t>(std::llround(takes), 1));
}

std::vector<Obstacle> ObstaclesTo(const Plan& plan) {
    std::vector<Obstacle> found;
    // Does not stop at the first hit, because OptionOf needs to know whether missing resources are
    // the sole obstacle.
    for (const auto& [obstacle, applies] : plan.IsDemolition ? RulesOfDemolition() : RulesOfBuilding()) {
        if (applies(plan)) {
            found.push_back(obstacle);
        }
    }
    return found;
}

bool HasPrerequisites(const Plan& plan) {
    const auto& needs = plan.What.Needs;
    for (std::size_t i = 0; i < needs.size(); ++i) {
        // The level needed depends on the position in the list, so the order of Needs carries
        // meaning. A technology without needs passes.
        if (plan.In.Planets.Level(plan.On, needs[i]) < NeededLevel(i)) {
            return false;
        }
    }
    return true;
}

std::int64_t DemolitionDiscount(const PlanetState& planets) {
    const auto found = planets.Researches.find(kIonTechnology);
    // Each level takes off 4 percent, up to 60, which level 15 reaches. Price relies on this cap
    // to keep the share at 0.2 or more.
    return found == planets.Researches.end() ? 0 : std::min<std::int64_t>(4 * found->second, 60);
}

std::int64_t FieldsOf(const Planet& planet) {
    return planet.Fields + 5 * planet.Level(kTerraformer) + 3 * planet.Level(kMoonbase);
}

std::int64_t UsedFields(const Planet& planet) {
    std::int64_t used = 0;
    for (const auto& [technology, level] : planet.Has) {
        // Each level of a building takes one field: level 10 of one and level 8 of another use 18.
        // Ids from 100 upwards take none.
        used += technology < 100 && technology != kRepairDock ? level : 0;
    }
    return used;
}

std::int64_t ClaimedFields(const Planet& planet) {
    const auto queue = planet.Queues.find("construction");
    // Waiting upgrades claim their field when they are ordered, otherwise a queue could outgrow
    // the planet. A waiting demolition gives nothing back yet.
    return UsedFields(planet) +
           (queue == planet.Queues.end() ? 0 : std::ranges::count(queue->second, std::string("Upgrade"), &Order::Mode));
}

bool HasSecondShipyard(const Planet& planet) { return planet.Level(kCargoYard) >= 20; }

}  // namespace zorna::practice
