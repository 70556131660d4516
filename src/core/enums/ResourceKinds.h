#pragma once

#include <algorithm>
#include <array>

#include "core/enums/Resources.h"

/// What can be done with which resources, in the order that players know them in.
namespace zorna::ResourceKinds {

/// What planets and moons hold.
inline constexpr std::array kOnPlanets{ResourceType::Metal, ResourceType::Crystal, ResourceType::Deuterium,
    ResourceType::Energy, ResourceType::Population, ResourceType::Food};
/// What buildings, research and units cost.
inline constexpr std::array kPaid{ResourceType::Metal, ResourceType::Crystal, ResourceType::Deuterium,
    ResourceType::Energy, ResourceType::Population};
/// What fleets carry.
inline constexpr std::array kShipped{
    ResourceType::Metal, ResourceType::Crystal, ResourceType::Deuterium, ResourceType::Food};
/// What merchants take and give, the most valuable last.
inline constexpr std::array kTraded{ResourceType::Metal, ResourceType::Crystal, ResourceType::Deuterium};

constexpr bool IsOneOf(const auto& kinds, ResourceType type) { return std::ranges::find(kinds, type) != kinds.end(); }

}  // namespace zorna::ResourceKinds
