#pragma once

#include <algorithm>
#include <array>

#include "core/enums/Resources.h"

/// What can be done with which resources.
namespace zorna::ResourceKinds {

enum Use : unsigned {
    OnPlanets = 1,  ///< planets and moons hold it
    Paid = 2,       ///< buildings, research and units cost it
    Shipped = 4,    ///< fleets carry it
    Traded = 8,     ///< merchants take and give it
    Debris = 16,    ///< drifts where ships were lost
    Goods = OnPlanets | Paid | Shipped | Traded | Debris,
};

struct Kind {
    ResourceType Type;
    unsigned Uses;
};

/// In the order that players know them in: of what is traded, the most valuable last.
///
/// A new resource gets its member in `core/enums/Resources`, a line here, and its sign in
/// `content/sprites/Resources.txt`; screens then show it wherever its uses say so. The practice server has it from its
/// line in `practice/game/staticdata/Resources`; what costs it stands in `practice/game/planets/Prices`, what brings it
/// in `Yields` beside that. What names resources one by one, such as the price of a discovery in `GalaxyMissions`, is
/// found by a search for `Deuterium`.
inline constexpr auto kAll = std::to_array<Kind>({
    {ResourceType::Metal, Goods},
    {ResourceType::Crystal, Goods},
    {ResourceType::Deuterium, Goods},
    {ResourceType::Energy, OnPlanets | Paid},
    {ResourceType::Population, OnPlanets | Paid},
    {ResourceType::Food, OnPlanets | Shipped},
    {ResourceType::DarkMatter, Debris},
    {ResourceType::HonorScore, {}},
});

/// The resources with any of these uses.
template <unsigned uses>
consteval auto With() {
    constexpr auto fits = [](const Kind& kind) { return (kind.Uses & uses) != 0; };
    std::array<ResourceType, std::ranges::count_if(kAll, fits)> types{};
    auto* next = types.begin();
    for (const Kind& kind : kAll) {
        if (fits(kind)) {
            *next++ = kind.Type;
        }
    }
    return types;
}

inline constexpr auto kOnPlanets = With<OnPlanets>();
inline constexpr auto kPaid = With<Paid>();
inline constexpr auto kShipped = With<Shipped>();
inline constexpr auto kTraded = With<Traded>();
inline constexpr auto kInDebris = With<Debris>();

constexpr bool IsOneOf(const auto& kinds, ResourceType type) { return std::ranges::find(kinds, type) != kinds.end(); }

/// The order in which fleets load: what nobody trades comes last.
inline constexpr auto kMostValuableFirst = [] {
    auto types = kShipped;
    std::ranges::sort(types, {}, [](ResourceType type) {
        const auto place = std::ranges::find(kShipped, type) - kShipped.begin();
        return IsOneOf(kTraded, type) ? -place : place;
    });
    return types;
}();

}  // namespace zorna::ResourceKinds
