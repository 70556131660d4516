#include "ui/images/planets/PlanetLook.h"

#include <algorithm>
#include <span>

namespace zorna {
namespace {

using Ground = PlanetClass::Ground;

constexpr PlanetClass kClasses[] = {
    {.Name = "lava",
        .Surface = Ground::Molten,
        .Heights = {{{0.03F, 0.02F, 0.02F}, {0.07F, 0.05F, 0.05F}, {0.14F, 0.10F, 0.09F}, {0.22F, 0.17F, 0.15F}}},
        .Clouds = 0.12F,
        .CloudColor = {0.32F, 0.24F, 0.22F},
        .Air = {1.0F, 0.38F, 0.16F},
        .Haze = 0.7F,
        .Relief = 1.2F},
    {.Name = "desert",
        .Heights = {{{0.24F, 0.09F, 0.04F}, {0.50F, 0.22F, 0.10F}, {0.74F, 0.42F, 0.20F}, {0.92F, 0.70F, 0.46F}}},
        .Clouds = 0.18F,
        .CloudColor = {1.0F, 0.88F, 0.74F},
        .Air = {1.0F, 0.60F, 0.34F},
        .Haze = 0.8F,
        .Relief = 1.1F},
    {.Name = "savanna",
        .Heights = {{{0.30F, 0.26F, 0.12F}, {0.46F, 0.34F, 0.16F}, {0.52F, 0.33F, 0.17F}, {0.62F, 0.50F, 0.38F}}},
        .Sea = 0.36F,
        .Deep = {0.02F, 0.10F, 0.16F},
        .Shallow = {0.10F, 0.34F, 0.36F},
        .Clouds = 0.34F,
        .Ice = 0.97F,
        .Air = {0.52F, 0.72F, 1.0F},
        .Haze = 0.85F,
        .HasCities = true},
    {.Name = "jungle",
        .Heights = {{{0.05F, 0.15F, 0.05F}, {0.07F, 0.20F, 0.06F}, {0.16F, 0.24F, 0.09F}, {0.36F, 0.32F, 0.22F}}},
        .Sea = 0.44F,
        .Deep = {0.01F, 0.09F, 0.13F},
        .Shallow = {0.05F, 0.32F, 0.32F},
        .Clouds = 0.46F,
        .Air = {0.44F, 0.82F, 0.86F},
        .Haze = 1.0F,
        .HasCities = true},
    {.Name = "terra",
        .Heights = {{{0.10F, 0.19F, 0.07F}, {0.20F, 0.24F, 0.10F}, {0.38F, 0.31F, 0.18F}, {0.60F, 0.56F, 0.52F}}},
        .Sea = 0.50F,
        .Deep = {0.01F, 0.05F, 0.15F},
        .Shallow = {0.04F, 0.24F, 0.38F},
        .Clouds = 0.44F,
        .Ice = 0.86F,
        .Air = {0.36F, 0.64F, 1.0F},
        .Haze = 1.0F,
        .HasCities = true},
    {.Name = "ocean",
        .Heights = {{{0.16F, 0.24F, 0.10F}, {0.24F, 0.28F, 0.14F}, {0.40F, 0.36F, 0.24F}, {0.60F, 0.58F, 0.54F}}},
        .Sea = 0.66F,
        .Deep = {0.01F, 0.05F, 0.18F},
        .Shallow = {0.03F, 0.28F, 0.44F},
        .Clouds = 0.5F,
        .Ice = 0.9F,
        .Air = {0.32F, 0.62F, 1.0F},
        .Haze = 1.1F,
        .HasCities = true},
    {.Name = "ice",
        .Heights = {{{0.22F, 0.40F, 0.56F}, {0.48F, 0.66F, 0.78F}, {0.76F, 0.86F, 0.92F}, {0.92F, 0.96F, 1.0F}}},
        .Sea = 0.34F,
        .Deep = {0.03F, 0.12F, 0.22F},
        .Shallow = {0.16F, 0.38F, 0.52F},
        .Clouds = 0.26F,
        .Ice = 0.62F,
        .Air = {0.58F, 0.82F, 1.0F},
        .Haze = 0.9F,
        .Relief = 0.8F},
    {.Name = "gas",
        .Surface = Ground::Gas,
        .Heights = {{{0.20F, 0.24F, 0.40F}, {0.42F, 0.46F, 0.62F}, {0.72F, 0.66F, 0.64F}, {0.90F, 0.86F, 0.80F}}},
        .Cooler = {0.62F, 0.92F, 1.10F},
        .Warmer = {1.16F, 0.84F, 0.52F},
        .Air = {0.62F, 0.72F, 1.0F},
        .Haze = 1.1F,
        .Relief = 0.2F},
    {.Name = "moon",
        .Surface = Ground::Cratered,
        .Heights = {{{0.08F, 0.08F, 0.09F}, {0.20F, 0.20F, 0.21F}, {0.38F, 0.37F, 0.36F}, {0.66F, 0.65F, 0.62F}}},
        .Patches = 0.34F,
        .Relief = 1.5F},
};

/// The hottest planets first, by the highest temperature that a class still has.
constexpr std::pair<std::string_view, std::int64_t> kByTemperature[] = {{"lava", 180}, {"desert", 90}, {"savanna", 60},
    {"jungle", 40}, {"terra", 15}, {"ocean", -10}, {"ice", -80}, {"gas", INT64_MIN}};

const PlanetClass* FindClass(std::string_view name) {
    const auto* const found = std::ranges::find(kClasses, name, &PlanetClass::Name);
    return found != std::end(kClasses) ? found : nullptr;
}

std::uint32_t Hash(std::string_view text) {
    std::uint32_t hash = 2166136261U;
    for (const char c : text) {
        hash = (hash ^ static_cast<unsigned char>(c)) * 16777619U;
    }
    return hash;
}

}  // namespace

PlanetLook PlanetLook::FromName(std::string_view name) {
    const std::uint32_t seed = Hash(name);
    const PlanetClass* const named = FindClass(name.substr(0, name.find_first_of("-_")));
    // The last class is that of moons.
    return {named != nullptr ? named : &kClasses[seed % (std::size(kClasses) - 1)], seed};
}

std::string NameOfPlanet(std::int64_t id, std::int64_t highestTemperature) {
    const auto* const kind =
        std::ranges::find_if(kByTemperature, [=](const auto& row) { return highestTemperature >= row.second; });
    return std::string(kind->first) + "-" + std::to_string(id);
}

std::string NameOfMoon(std::int64_t id) { return "moon-" + std::to_string(id); }

}  // namespace zorna
