/*
 * Holds the rules of travel: which missions there are, how far apart two places lie, and what
 * time, fuel and room a voyage takes. Distance and the slowest ship's speed go into WayFor, which
 * also serves fleets that are not a Voyage. Values per ship depend on the planet of departure,
 * except for the tanks, which use base values.
 */
#include "practice/game/fleets/Voyages.h"

#include <algorithm>
#include <cmath>
#include <numeric>

#include "practice/World.h"
#include "practice/game/planets/Economy.h"
#include "practice/game/planets/UnitValues.h"

namespace zorna::practice {
namespace {

/// The sum of a value over all ships.
std::int64_t SumOfValues(const Voyage& voyage, const char* value) {
    std::int64_t sum = 0;
    for (const auto& [ship, amount] : voyage.Ships) {
        sum += amount * ValueOf(voyage.In, voyage.From, TechnologyOf(ship), value);
    }
    return sum;
}

}  // namespace

// The order matters beyond display: MissionOf falls back to the entry at kTransport - 1, so
// transport has to keep that place in the list.
const std::vector<Mission>& Missions() {
    static const std::vector<std::string> worlds{"planet", "moon"};
    static const std::vector<Mission> missions{
        {kAttack, "fleetSpeedWar", worlds, {}, true},
        {kUnionAttack, "fleetSpeedWar", worlds, {}, true},
        {kTransport, "fleetSpeedPeace", worlds},
        {kDeployment, "fleetSpeedPeace", worlds},
        {kHolding, "fleetSpeedHolding", worlds},
        {kEspionage, "fleetSpeedWar", worlds, {210}, true},
        {kColonization, "fleetSpeedPeace", {"planet"}, {208}},
        {kRecycling, "fleetSpeedPeace", {"debris"}, {209, 218, 219}},
        {kMoonDestruction, "fleetSpeedWar", {"moon"}, {214}, true},
        {kExpedition, "fleetSpeedPeace", {"planet"}},
    };
    return missions;
}

// A mission that is not listed, such as kDiscovery, is treated as a transport and so takes its
// pace.
const Mission& MissionOf(int id) {
    const auto found = std::ranges::find(Missions(), id, &Mission::Id);
    return found == Missions().end() ? Missions()[kTransport - 1] : *found;
}

// Only the widest difference counts. Galaxies 1 and 3 are 50000 apart, systems 10 and 15 of one
// galaxy 3400, positions 4 and 8 of one system 1040. Two spots at the same position, such as a
// planet and its moon, are 10 apart.
std::int64_t DistanceBetween(const Place& from, const Place& to) {
    if (from.Galaxy != to.Galaxy) {
        return 25000 * std::abs(from.Galaxy - to.Galaxy);
    }
    if (from.System != to.System) {
        return 3000 + 80 * std::abs(from.System - to.System);
    }
    return from.Position != to.Position ? 1000 + 10 * std::abs(from.Position - to.Position) : 10;
}

// Time grows with the root of distance over speed. A distance of 25000 at speed 6250 gives a root
// of 2, so 30 + 18000 = 18030 seconds at full speed and pace 1, and 36030 at 50 percent. Speed and
// percent count as at least 1 to avoid dividing by zero, and a flight lasts at least one second.
std::chrono::seconds WayFor(
    const World& world, int mission, std::int64_t distance, std::int64_t maxSpeed, int percent) {
    constexpr double kUnhurried = 9000;
    const double relative = static_cast<double>(distance) / static_cast<double>(std::max<std::int64_t>(maxSpeed, 1));
    const double pace =
        world.StaticData.Settings.at("fleets").at(MissionOf(mission).Pace).get<double>() * world.Planets.Speed;
    return std::chrono::seconds(std::max<std::int64_t>(
        std::llround((30 + kUnhurried * std::sqrt(relative) * 100 / std::max(percent, 1)) / pace), 1));
}

std::int64_t Voyage::MaxSpeed() const {
    // Zero means that no ship has been looked at yet. Entries without ships are passed over, so
    // they do not slow the fleet.
    std::int64_t slowest = 0;
    for (const auto& [ship, amount] : Ships) {
        const std::int64_t speed = ValueOf(In, From, TechnologyOf(ship), "speed");
        slowest = amount > 0 && (slowest == 0 || speed < slowest) ? speed : slowest;
    }
    return std::llround(static_cast<double>(slowest) * (1 + ItemsGive(From, "wings")));
}

std::chrono::seconds Voyage::Way() const {
    const auto way = WayFor(In, Mission, Distance(), MaxSpeed(), Speed);
    // A newcomer's next steps wait for what these flights find. The others leave him time to call them back.
    const bool isAwaited = Mission == kColonization || Mission == kDiscovery;
    return isAwaited ? std::chrono::seconds(std::llround(static_cast<double>(way.count()) / In.Planets.Haste)) : way;
}

std::int64_t Voyage::CargoCapacity() const { return SumOfValues(*this, "cargoCapacity"); }

// Each ship holds five times its base consumption: 10 ships that use 20 each give 1000. Research
// does not change this, unlike the consumption in Fuel.
std::int64_t Voyage::FuelCapacity() const {
    constexpr double kTankful = 5;
    double tanks = 0;
    for (const auto& [ship, amount] : Ships) {
        tanks += kTankful * static_cast<double>(amount) * BaseValueOf(TechnologyOf(ship), "fuelConsumption");
    }
    return std::llround(tanks);
}

// The speed of the world shortens the stay too: 2 hours at speed 4 last 1800 seconds.
std::chrono::seconds Voyage::Stay() const {
    return std::chrono::seconds(std::llround(3600 * Hours / In.Planets.Speed));
}

// Full speed gives a hurry of 1.5, half speed 0.75. Over a distance of 50000 at full speed the
// share is 2.5, and 4 hours of stay add 0.2. Ships that use 100 together then burn 270 + 1. The
// added 1 means that no flight is free.
std::int64_t Voyage::Fuel() const {
    constexpr double kFarAway = 30000;
    const double hurry = 0.5 + std::pow(Speed / 100.0, 2);
    const double share = static_cast<double>(Distance()) / kFarAway * hurry + 0.05 * Hours;
    return std::llround(static_cast<double>(SumOfValues(*this, "fuelConsumption")) * share) + 1;
}

std::vector<int> Voyage::HoursOffered() const {
    if (Mission == kHolding) {
        return {0, 1, 2, 4, 8, 16, 32};
    }
    if (Mission != kExpedition) {
        return {0};
    }
    // Offers 1 hour up to the level of astrophysics, so level 3 gives 1, 2 and 3. At least one
    // choice remains at level 0.
    std::vector<int> hours(std::max<std::int64_t>(In.Planets.Level(From, kAstrophysics), 1));
    std::iota(hours.begin(), hours.end(), 1);
    return hours;
}

}  // namespace zorna::practice
