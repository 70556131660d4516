#pragma once

#include "practice/game/Planets.h"

namespace zorna::practice {

/// How a resource of a planet moves, an hour.
struct Flow {
    double Production = 0;
    double Consumption = 0;
    double Capacity = 0;
};

/// How all resources of a planet move, by their names.
std::map<std::string, Flow> FlowsOf(const PlanetState& planets, const Planet& planet);

/// What is there now: stored resources, energy that is left over, people.
double AmountOf(const PlanetState& planets, const Planet& planet, const std::string& resource);

/// Lets a time pass in which nothing else changes.
void Grow(const PlanetState& planets, Planet& planet, std::chrono::seconds time);

/// The resources of a planet as they travel.
Json ResourcesOf(const PlanetState& planets, const Planet& planet);

}  // namespace zorna::practice
