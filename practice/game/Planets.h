#pragma once

#include "practice/game/planets/Planet.h"

namespace zorna::practice {

/// Nine planets and moons, from an old home world to a colony of yesterday.
std::vector<Planet> NewPlanets();

/// The record of a moon, which is as warm as its planet.
Json MoonOf(const Json& planet, const char* name, const char* look, std::int64_t size);
/// How warm a planet is there: the nearer to its star, the warmer.
Json TemperatureAt(const Place& place);

struct Seat;
struct World;

struct PlanetState {
    PlanetState();

    std::vector<Planet> All = NewPlanets();
    /// The player's research, which all of his planets share.
    std::map<int, std::int64_t> Researches;
    Queue Research;
    /// The orders that were finished since the planets were last looked at.
    Queue Finished;
    double Speed = 1;
    /// How much faster than all others a newcomer builds and studies, and his people grow, so that one step can follow
    /// the other.
    double Haste = 1;
    /// While their player is on vacation, nothing is mined and nothing new is ordered.
    bool AreAsleep = false;
    /// Whom the player has hired, and until when.
    std::map<int, Moment> Officers{{kCommander, DeviceTime() + std::chrono::days(6)}};
    /// The moment up to which all planets have lived.
    Moment Now = DeviceTime();
    std::int64_t LastOrder = 100;

    /// Refuses an id that is none of the player's.
    Planet& Find(std::int64_t id);
    const Planet& Find(std::int64_t id) const { return const_cast<PlanetState*>(this)->Find(id); }
    /// The player's planet or moon at a spot; null when there is none.
    Planet* FindAt(const Spot& spot);
    const Planet* FindAt(const Spot& spot) const { return const_cast<PlanetState*>(this)->FindAt(spot); }
    /// An id for a new planet.
    int NewId() const;
    /// The level of a technology of any kind.
    std::int64_t Level(const Planet& planet, int technology) const;
    /// Until when an officer serves. The staff does so while all five are there.
    Moment ServesUntil(int officer) const;
    bool HasOfficer(int id) const { return ServesUntil(id) > Now; }
    Queue& QueueOf(Planet& planet, const std::string& name) {
        return name == "research" ? Research : planet.Queues[name];
    }

    /// Lets resources grow, orders be finished and effects end until then, for the player who has these planets.
    void LiveUntil(const Seat& owner, Moment moment);
    /// Sets the speed of all that happens on planets. `World::SetSpeed` does so for fleets, too.
    void SetSpeed(double speed);
    /// Gives the planets what has been built by now.
    void FinishOrders();
};

/// Gives the player's planets what they are building and studying at the start.
void BeginOrders(World& world);

}  // namespace zorna::practice
