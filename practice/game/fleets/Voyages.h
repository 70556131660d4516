#pragma once

#include "practice/game/fleets/Flight.h"
#include "practice/game/planets/Planet.h"

namespace zorna::practice {

struct World;

/// Where a mission can go and what it takes.
struct Mission {
    int Id;
    const char* Pace;                ///< the setting that quickens it
    std::vector<std::string> Types;  ///< of spots
    std::vector<int> Needs = {};     ///< one of these ships has to be there
    bool IsHostile = false;
};
/// The missions that the player can choose, in the order in which they are offered.
const std::vector<Mission>& Missions();
const Mission& MissionOf(int id);

std::int64_t DistanceBetween(const Place& from, const Place& to);

/// How long a fleet needs for a distance, whoever sends it, at a share of its full speed in percent.
std::chrono::seconds WayFor(
    const World& world, int mission, std::int64_t distance, std::int64_t maxSpeed, int percent = 100);

/// What somebody would like to send.
struct Voyage {
    World& In;
    Planet& From;
    Spot To;
    int Mission = 0;
    Units Ships = {};
    Amounts Cargo = {};
    int Speed = 100;
    int Hours = 0;  ///< at the target
    std::int64_t UnionId = 0;

    std::int64_t Distance() const { return DistanceBetween(From.Where().At, To.At); }
    /// The speed of the slowest ship, with the pennants of the planet.
    std::int64_t MaxSpeed() const;
    std::int64_t CargoCapacity() const;
    std::int64_t FuelCapacity() const;
    std::chrono::seconds Way() const;
    std::chrono::seconds Stay() const;
    std::int64_t Fuel() const;
    /// For how long the fleet may stay.
    std::vector<int> HoursOffered() const;
};

}  // namespace zorna::practice
