#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <string_view>

#include "ui/images/planets/Vector.h"

namespace zorna {

/// What all planets of one kind have in common.
struct PlanetClass {
    enum class Ground { Solid, Gas, Molten, Cratered };

    std::string_view Name;
    Ground Surface = Ground::Solid;
    /// The ground from the lowest places to the highest.
    std::array<Vector, 4> Heights;
    /// How much the colour changes from place to place, and from planet to planet.
    float Patches = 0.24F;
    Vector Cooler = {0.92F, 1.0F, 1.08F};
    Vector Warmer = {1.08F, 1.0F, 0.90F};
    /// How high the sea stands, between 0 and 1, and its colours where it is deep and at the coast.
    float Sea = 0;
    Vector Deep = {};
    Vector Shallow = {};
    /// The part of the sky that clouds cover.
    float Clouds = 0;
    Vector CloudColor = {1, 1, 1};
    /// The distance from the equator at which the ice begins; beyond 1 there is none.
    float Ice = 2;
    Vector Air = {};
    /// How thick the air is.
    float Haze = 0;
    float Relief = 1;
    /// Whether lights show on the night side.
    bool HasCities = false;
};

/// How one planet or moon looks: its class, and the number that makes it differ from all others of the class.
struct PlanetLook {
    const PlanetClass* Class = nullptr;
    std::uint32_t Seed = 0;

    /// Reads "ice-4711". Any other text gives a planet too, always the same one.
    static PlanetLook FromName(std::string_view name);
};

/// The name of a planet's look: cold planets are icy, hot ones dry.
std::string NameOfPlanet(std::int64_t id, std::int64_t highestTemperature);
std::string NameOfMoon(std::int64_t id);

}  // namespace zorna
