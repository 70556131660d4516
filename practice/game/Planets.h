#pragma once

#include "practice/game/planets/Planet.h"

namespace zorna::practice {

/// Nine planets and moons, from an old home world to a colony of yesterday.
std::vector<Planet> NewPlanets();

struct PlanetState {
    PlanetState();

    std::vector<Planet> All = NewPlanets();
    /// What one planet has learned, all know.
    std::map<int, std::int64_t> Researches;
    Queue Research;
    /// What was built since somebody last looked.
    Queue Finished;
    double Speed = 1;
    /// How much faster than all others a newcomer builds and studies, and his people grow, so that one step can follow
    /// the other.
    double Haste = 1;
    /// While their player is on vacation, nothing is mined or built.
    bool AreAsleep = false;
    /// Whom the player has hired, and until when.
    std::map<int, Moment> Officers{{kCommander, DeviceTime() + std::chrono::days(6)}};
    /// Until when all has been lived.
    Moment Now = DeviceTime();
    std::int64_t LastOrder = 100;

    /// Refuses an id that is none of the player's.
    Planet& Find(std::int64_t id);
    const Planet& Find(std::int64_t id) const { return const_cast<PlanetState*>(this)->Find(id); }
    /// Null when nothing of the player's is there.
    Planet* FindAt(const Spot& spot);
    /// For a planet that is new.
    int NewId() const;
    /// Of whatever kind it is.
    std::int64_t Level(const Planet& planet, int technology) const;
    bool HasOfficer(int id) const {
        const auto found = Officers.find(id);
        return found != Officers.end() && found->second > Now;
    }
    Queue& QueueOf(Planet& planet, const std::string& name) {
        return name == "research" ? Research : planet.Queues[name];
    }

    /// Resources grow, orders are finished, effects end.
    void LiveUntil(Moment moment);
    /// For all that is on planets; the world's own goes for fleets, too.
    void SetSpeed(double speed);
    /// Gives the planets what is ready by now.
    void FinishOrders();

private:
    void PutOff(std::chrono::seconds time);
};

}  // namespace zorna::practice
