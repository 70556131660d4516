#pragma once

#include <map>
#include <set>
#include <string>
#include <vector>

#include "practice/endpoints/Answer.h"
#include "practice/game/UnixTime.h"

namespace zorna::practice {

struct GalaxyState;
struct Neighbour;
struct World;

struct AllianceRank {
    std::int64_t Id = 0;
    std::string Name = {};
    std::vector<std::string> Permissions = {};
    std::string Flag = {};  ///< "Founder", "Newcomer" or none

    bool Allows(const std::string& permission) const;
};

/// What an alliance has beside its name, tag and class, which the galaxy knows.
struct AllianceHouse {
    std::vector<AllianceRank> Ranks;
    /// The rank of each player. A member without one is a newcomer.
    std::map<std::int64_t, std::int64_t> RankOf;
    std::map<std::int64_t, Moment> Joined;
    Moment Founded{};
    /// Logo, address and texts of the alliance, as they travel.
    Json About = Json::object();
    std::string ApplicationText;
    bool IsOpen = true;
    Moment NameLockedUntil{};
    Moment TagLockedUntil{};
    Moment ClassLockedUntil{};
    /// How many changes of class cost nothing.
    int FreeClasses = 0;

    AllianceRank& Rank(std::int64_t id);
    const AllianceRank& Of(std::int64_t playerId) const;
    const AllianceRank& Flagged(const std::string& flag) const;
};

struct AllianceApplication {
    std::int64_t Id = 0;
    std::int64_t PlayerId = 0;
    std::int64_t AllianceId = 0;
    std::string Text = {};
    Moment Time{};
    bool IsReported = false;
};

/// All alliances with their leaders and members. Every account sees the same ones, so that two can meet in an alliance.
struct AlliancesState {
    explicit AlliancesState(const GalaxyState& galaxy);

    std::map<std::int64_t, AllianceHouse> Houses;
    std::vector<AllianceApplication> Applications;
    /// Until when an alliance takes no more applications of a player, by alliance and player.
    std::map<std::pair<std::int64_t, std::int64_t>, Moment> TurnedDown;
    /// Until when a player who has left an alliance joins no other.
    std::map<std::int64_t, Moment> LeftUntil;
    /// Strangers who have applied to the player's alliance. Each does so once.
    std::set<std::int64_t> HaveApplied;
    std::int64_t LastId = 1000;
    std::int64_t PriceOfAClass = 5000;
};

/// The id of a player's alliance; 0 while he is in none.
std::int64_t AllianceIdOf(const World& world, std::int64_t playerId);
std::int64_t AllianceIdOf(const World& world, const Neighbour& player);
/// The members of an alliance, the founder first.
std::vector<std::int64_t> MembersOf(const World& world, std::int64_t allianceId);
/// An alliance with all that belongs to it. One that nobody has looked at yet gets a founder and newcomers.
AllianceHouse& HouseOf(World& world, std::int64_t allianceId);

/// Moves a player into an alliance, or out of his own with 0.
void MoveTo(World& world, std::int64_t playerId, std::int64_t allianceId);
/// Tells all members of an alliance its new name, tag and class.
void ShowAlliance(World& world, std::int64_t allianceId);
void Dissolve(World& world, std::int64_t allianceId);

/// What members with the right to see it read of an application.
Json NewsOf(const World& world, const AllianceApplication& application);
/// Lets a stranger apply to the player's alliance.
void ApplyTo(World& world, std::int64_t allianceId, std::int64_t playerId, const std::string& text);
/// Lets strangers apply from now on, and members come and go. Between two of them lies at least so much time.
void LetPeopleComeAndGo(World& world, std::chrono::seconds atLeast);

}  // namespace zorna::practice
