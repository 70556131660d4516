#pragma once

#include "practice/game/Planets.h"
#include "practice/game/planets/Yields.h"

namespace zorna::practice {

struct Seat;

/// How a resource of a planet moves, an hour.
struct Flow {
    double Production = 0;
    double Consumption = 0;
    double Capacity = 0;
};

/// How all resources of a planet move, by their names.
std::map<std::string, Flow> FlowsOf(const Seat& seat, const Planet& planet);

/// What all technologies yield on a planet, with what makes it more: those who serve the player, items and crawlers.
std::vector<Yield> ProductionsOf(const Seat& seat, const Planet& planet);

/// How much of a resource there is room for on a planet with this storage and these people.
double CapacityOn(const Seat& seat, const Planet& planet, const std::string& resource, std::int64_t level);

/// The share that items add to what they are named after: "metal-10" adds a tenth to metal.
double ItemsGive(const Planet& planet, const std::string& kind);

/// What is there now: stored resources, energy that is left over, people.
double AmountOf(const Seat& seat, const Planet& planet, const std::string& resource);

/// Lets a time pass in which nothing else changes.
void Grow(const Seat& seat, Planet& planet, std::chrono::seconds time);

/// The resources of a planet as they travel.
Json ResourcesOf(const Seat& seat, const Planet& planet);

}  // namespace zorna::practice
