#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "practice/game/fleets/Flight.h"

namespace zorna::practice {

struct World;
struct Planet;

/// Fleets of several players that attack together.
struct Union {
    std::int64_t Id = 0;
    std::int64_t OwnerId = 0;
    std::string Name = {};
    std::vector<std::int64_t> Members = {};
    Spot Target = {};
    Moment Arrival{};
};

/// What a player has arranged for his fleets.
struct FleetPlans {
    FleetPlans();

    /// The presets as they travel, by their kind.
    std::map<std::string, Json> Templates;
    std::int64_t LastTemplate = 40;
    /// How many times stronger than the player attackers have to be before his ships flee; 0: they never do.
    int RetreatFrom = 0;
    /// When each jump gate is ready again, by the id of its moon.
    std::map<int, Moment> GatesReadyAt;
    /// When the player attacked each spot.
    std::multimap<Spot, Moment> Attacks;
    /// When lifeforms were searched for at a place.
    std::map<Place, Moment> Searched;
};

struct FleetState {
    /// All fleets that are under way, of every player. Tests order more of them with OrderFleets.
    std::vector<Flight> Flights;
    std::int64_t LastFlight = 100;
    std::vector<Union> Unions;
    std::int64_t LastUnion = 20;
    /// Neither ships nor wrecks can be touched, as while a battle is fought.
    bool AreShipsOccupied = false;

    Union* FindUnion(std::int64_t id);
};

/// Fleets that fly without having been sent by the client.
struct FleetOrder {
    /// "own", or what others are to the player: "friendly", "neutral", "hostile"; "union" attacks somebody else and
    /// invites the player to join.
    std::string Side = "own";
    int PlanetId = 1;  ///< the player's, where own fleets start and others arrive
    int Count = 1;     ///< each arrives a second after the one before
    /// How long each flies; as long as its ships need when there is none.
    std::optional<std::chrono::seconds> Way = {};
};
void OrderFleets(World& world, const FleetOrder& order);

/// Lets strangers send fleets by themselves from now on, one after each such time.
void InviteGuests(World& world, std::chrono::seconds each);

/// Calls a fleet home from where it is, also out of its union.
void TurnBack(World& world, Flight& flight);

/// Whether fleets of the player are under way, from or to a spot if one is given.
bool HasFlights(const World& world, const Spot* spot = nullptr);
bool IsUnderAttack(const World& world, const Spot& spot);

}  // namespace zorna::practice
