#pragma once

#include <string>
#include <vector>

#include "practice/endpoints/Answer.h"
#include "practice/game/planets/Amounts.h"

namespace zorna::practice {

struct Battle;
struct Fighter;
struct Order;
struct World;

/// Where a player or an alliance stands in a category of the highscore.
struct Standing {
    std::int64_t Id = 0;
    std::int64_t Points = 0;
    std::int64_t Rank = 0;
    std::int64_t PointsBefore = 0;
    /// The rank of yesterday; 0 for who was not there yet.
    std::int64_t RankBefore = 0;
};
using Ranking = std::vector<Standing>;

inline constexpr std::int64_t kPointsOfAnAchievement = 10;

/// Everybody's standing in a category such as "total" or "militaryBuilt", the best first.
Ranking PlayersBy(const World& world, const std::string& category);
Ranking AlliancesBy(const World& world, const std::string& category);
/// One's standing among all; an empty one for who is not among them.
Standing StandingIn(const Ranking& ranking, std::int64_t id);

/// A place with its points, as members and alliances have it.
Json ToJson(const Standing& standing);

std::int64_t PointsOf(const World& world, std::int64_t playerId, const std::string& category);
/// The place of a player among all, as it travels with him.
Json HighscoreOf(const World& world, std::int64_t playerId);

/// Makes the points with which the player began those of all that he has.
void CountPossessions(World& world);
/// Lets what a player has built count for him: a point for a thousand resources.
void CountAsBuilt(World& world, std::int64_t playerId, const Order& order);
/// The same for levels or units that he was given, or has torn down or fired.
void CountAsGiven(World& world, std::int64_t playerId, int id, std::int64_t before, std::int64_t after);
/// Lets what a battle has cost him and his enemies count, as built units do.
void CountAsFought(World& world, const Fighter& fighter, const Battle& fought);
/// Gives back what a battle had cost him for units that he has again.
void CountAsRepaired(World& world, std::int64_t playerId, const Units& units);

/// A number below a hundred by which players differ: everybody has strengths of his own, and always the same.
std::int64_t StrengthOf(std::int64_t playerId, const std::string& what);

}  // namespace zorna::practice
