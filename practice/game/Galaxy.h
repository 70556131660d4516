#pragma once

#include <map>
#include <optional>
#include <set>
#include <vector>

#include "practice/game/planets/Planet.h"

namespace zorna::practice {

/// Another player of this universe.
struct Neighbour {
    std::int64_t Id = 0;
    std::string Name = {};
    std::string Language = "en";
    std::vector<std::string> Status = {};
    std::int64_t AllianceId = 0;
    std::int64_t Score = 0;  ///< his points when the server started; 0 for who is new
    int ClassId = 1;
    std::string Rank = "unknown";
    std::string Type = "player";
    /// What all that he had then had cost, by the categories of the highscore; of most, only the points are known.
    Amounts Owned = {};
    /// What all that he has built or lost since has cost, by the categories of the highscore in which it counts.
    Amounts Built = {};
    /// His alliance when the server started, if he has left or joined one since.
    std::optional<std::int64_t> AllianceBefore = {};

    bool Is(const char* status) const;
};

struct Alliance {
    std::int64_t Id = 0;
    std::string Name = {};
    std::string Tag = {};
    int ClassId = 0;
    std::string Language = "en";
};

/// A planet or moon that is not the player's.
struct Site {
    std::int64_t Id = 0;
    std::int64_t OwnerId = 0;
    Spot Where = {};
    std::string Name = {};
    std::string Look = {};
    Units Has = {};
    Amounts Stock = {};
    bool IsDestroyed = false;
    /// Since when its mines have worked for what is not in the stock yet.
    Moment Counted = std::chrono::floor<std::chrono::hours>(DeviceTime());
};

/// Several hundred solar systems around the player's planets, always the same ones.
struct GalaxyState {
    GalaxyState();
    /// A universe that has just begun: so many strangers with a planet each, who speak its language.
    GalaxyState(std::int64_t players, const std::string& language);

    std::vector<Neighbour> Players;
    std::vector<Alliance> Alliances;
    std::map<Spot, Site> Sites;
    std::map<Place, Amounts> Debris;
    /// Free places to which the planet of another player is about to move.
    std::set<Place> Reserved{{4, 223, 4}};
    /// Whether targets that only events bring can be flown to: the birthday planet, and dark matter among debris.
    bool IsEventRunning = false;
    /// The rank of the best of these players. Larger universes have longer numbers.
    std::int64_t FirstRank = 1;

    const Neighbour* FindPlayer(std::int64_t id) const;
    const Alliance* FindAlliance(std::int64_t id) const;
};

/// Adds players who live beyond the known systems and are only met in the highscore, as many strong ones as make the
/// player the 128th.
void AddStrangers(GalaxyState& galaxy);

/// The place of an event's planet.
inline constexpr Place kBirthdayPlanet{4, 223, 14};

}  // namespace zorna::practice
