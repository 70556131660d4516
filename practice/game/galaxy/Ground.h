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

/// The ground at a spot; nothing when nobody lives there.
std::optional<Ground> GroundAt(World& world, const Spot& spot);

/// The other player who has a planet or moon there; null when there is none.
const Neighbour* OwnerAt(const World& world, const Spot& spot);

/// The first planet of a player.
std::optional<Spot> HomeOf(const World& world, std::int64_t playerId);

/// The name of the player or of anybody else.
std::string NameOf(const World& world, std::int64_t playerId);

/// Whether somebody is in the player's alliance or a buddy.
bool IsFriend(const World& world, const Neighbour& neighbour);

}  // namespace zorna::practice
