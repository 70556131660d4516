#pragma once

#include <optional>

#include "practice/game/galaxy/Place.h"
#include "practice/game/planets/Amounts.h"

namespace zorna::practice {

struct Neighbour;
struct World;

/// What lies at a spot, be it the player's or somebody else's.
struct Ground {
    std::int64_t Id;
    std::int64_t OwnerId;
    std::string Name;
    std::string Look;
    Units& Has;
    Amounts& Stock;
    /// A picture that its owner has won, as it travels.
    Json Skin = Json::object();
};

/// Nothing when nobody lives there.
std::optional<Ground> GroundAt(World& world, const Spot& spot);

/// Whoever is not the player and has a planet or moon there; null when nobody is.
const Neighbour* OwnerAt(const World& world, const Spot& spot);

/// The first planet of somebody else.
std::optional<Spot> HomeOf(const World& world, std::int64_t playerId);

/// Of the player and of everybody else.
std::string NameOf(const World& world, std::int64_t playerId);

/// Whether he is of the player's alliance or a buddy.
bool IsFriend(const World& world, const Neighbour& neighbour);

}  // namespace zorna::practice
