#include "practice/game/Planets.h"

#include <algorithm>

#include "practice/World.h"
#include "practice/game/Endpoints.h"

namespace zorna::practice {
namespace {

Answer GetCurrentPlanet(const Request&, World& world) {
    const Json& player = world.Player.Record;
    const Json& owned = player.at("spaceObjects");
    const auto current = std::ranges::find_if(
        owned, [&](const Json& spaceObject) { return spaceObject.at("id") == player.at("currentSpaceObjectId"); });
    Json planet = *current;
    planet["resources"] = world.Planets.Resources;
    planet["buffs"] = Json::array();
    planet["hasJumpGate"] = false;
    if (planet.at("type") == "planet" && !world.Planets.Lifeform.is_null()) {
        planet["lifeform"] = world.Planets.Lifeform;
    }
    return {200, planet};
}

}  // namespace

std::vector<Endpoint> PlanetEndpoints() { return {{"GET", "player/me/spaceObject/current", GetCurrentPlanet}}; }

}  // namespace zorna::practice
