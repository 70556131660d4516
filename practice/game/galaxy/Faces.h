#pragma once

#include "practice/endpoints/Answer.h"
#include "practice/game/galaxy/Place.h"

namespace zorna::practice {

struct Alliance;
struct Site;
struct World;

/// The id by which a player's profile is found.
std::string PlatformIdOf(const World& world, std::int64_t playerId);

/// A player as others see him, also if he is the player himself. Null for nobody.
Json FaceOf(const World& world, std::int64_t playerId);

Json FaceOf(const Alliance& alliance);
/// An alliance with the number of its members.
Json FaceWithMembers(const World& world, const Alliance& alliance);

/// A planet or moon as others see it.
Json FaceOf(const Site& site);

/// Whatever lies at a spot as others see it, be it the player's or debris.
Json FaceOf(World& world, const Spot& spot);

/// What the player can do with somebody: "message", "buddyRequest".
Json ActionsOn(const World& world, std::int64_t playerId);

}  // namespace zorna::practice
