#pragma once

#include <map>
#include <optional>
#include <string>

#include "practice/game/fleets/Flight.h"

namespace zorna::practice {

/// What a player has done that nothing else remembers, and which feats he has achieved.
struct AchievementState {
    /// How many fleets have reached their target, by mission.
    std::map<int, std::int64_t> Flights{{kAttack, 230}, {kTransport, 1840}, {kDeployment, 143}, {kHolding, 12},
        {kEspionage, 906}, {kColonization, 6}, {kRecycling, 88}, {kMissiles, 4}, {kExpedition, 612}, {kDiscovery, 418}};
    std::int64_t Victories = 178;
    std::chrono::seconds UnderWay = std::chrono::hours(24 * 61);
    /// When each tier was reached, by the tier's id. What somebody has once seen reached stays so, whatever is lost
    /// later.
    mutable std::map<std::string, Moment> Reached;
};

struct Seat;
struct World;

/// How many tiers of all feats a player has reached.
std::int64_t ReachedTiers(const Seat& player);
/// The words of a title that the player has earned.
std::optional<std::string> EarnedTitle(World& world, const std::string& id);
bool IsAnimatedSkin(const std::string& name);

}  // namespace zorna::practice
