#include "practice/game/Fleets.h"

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/UnixTime.h"

namespace zorna::practice {
namespace {

Answer GetFleetOperations(const Request&, World& world) {
    Json operations = world.Fleets.Operations;
    for (Json& operation : operations) {
        Json& target = operation["target"];
        const Json& planet = world.Planets.Find(target.at("planetId")).Record;
        target.update({{"planetName", planet.at("name")}, {"type", planet.at("type")},
            {"coordinates", planet.at("coordinates")}});
    }
    return {200, operations};
}

Json Place(std::int64_t planetId, const char* planet, const char* player, int position) {
    return {{"planetId", planetId}, {"planetName", planet}, {"playerName", player}, {"type", "planet"},
        {"coordinates", {{"galaxy", 1}, {"system", 2}, {"position", position}}}, {"isSkinAnimated", false}};
}

}  // namespace

void FleetState::Send(std::int64_t targetPlanetId, const char* side, std::chrono::seconds flight) {
    const auto id = 100 + static_cast<std::int64_t>(Operations.size());
    const bool isOwn = std::string(side) != "hostile";
    Operations.push_back({{"eventId", id}, {"fleetId", id}, {"operationStartTime", UnixTimeIn(std::chrono::seconds(0))},
        {"operationCompletionTime", UnixTimeIn(flight)}, {"operation", "leave"}, {"ownFleet", isOwn},
        {"missionId", isOwn ? 3 : 1}, {"missionType", side}, {"totalUnitCount", 120}, {"showOutlawWarning", false},
        {"actions", Json::array()}, {"origin", Place(77, "Red Harbour", "Commander Orion", 11)},
        {"target", Place(targetPlanetId, "Homeworld", "Commander Vega", 3)}});
}

std::vector<Endpoint> FleetEndpoints() { return {{"GET", "player/me/fleetOperations", GetFleetOperations}}; }

}  // namespace zorna::practice
