#include <algorithm>
#include <ranges>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/Standings.h"
#include "practice/game/planets/Economy.h"
#include "practice/game/planets/Records.h"

namespace zorna::practice {
namespace {

Answer GetCurrentPlanet(const Request&, World& world) { return {200, CurrentPlanetOf(world)}; }

Answer PatchCurrentPlanet(const Request& request, World& world) {
    constexpr std::size_t kLongestName = 20;
    const std::string name = request.Content().at("name");
    if (name.find_first_not_of(' ') == std::string::npos || name.size() > kLongestName) {
        throw Refusal{400, {"INPUT_VALIDATION_FAILURE"},
            {{"validationErrors", {{{"name", "name"}, {"details", "must have 1 to 20 letters"}}}}}};
    }
    world.CurrentPlanet().Record["name"] = name;
    return {204};
}

Answer PatchPlanet(const Request& request, World& world) {
    Json& record = world.Planets.Find(std::stoll(request.Captures[0])).Record;
    const std::string skin = request.Content().at("skin");
    record["achievementSkin"] = skin == "default" ? Json() : Json(skin + ".png");
    record["isSkinAnimated"] = IsAnimatedSkin(skin);
    return {204};
}

/// What still goes on at a planet, for which its deletion is refused; empty: nothing.
std::string ActionOn(const World& world, const Planet& planet) {
    if (std::ranges::count(world.Planets.Research, planet.Id, &Order::PlanetId)) {
        return "research";
    }
    const bool isBuilding = std::ranges::any_of(planet.Queues, [](const auto& queue) { return !queue.second.empty(); });
    return isBuilding ? "construction" : planet.Relocation.is_null() ? "" : "movePlanet";
}

Answer DeletePlanet(const Request& request, World& world) {
    auto& all = world.Planets.All;
    const Planet& left = world.Planets.Find(std::stoll(request.Captures[0]));
    // The moon is given up together with its planet.
    const auto isLeft = [place = left.Record.at("coordinates"), isMoon = left.IsMoon()](const Planet& planet) {
        return planet.Record.at("coordinates") == place && (!isMoon || planet.IsMoon());
    };
    if (!left.IsMoon() && std::ranges::count(all, false, &Planet::IsMoon) == 1) {
        throw Refusal{409, {"SERVICE_ERROR", "LAST_PLANET"}};
    }
    for (const Planet& planet : all) {
        if (!isLeft(planet)) {
            continue;
        }
        const Json sibling{{"spaceObjectType", planet.Record.at("type")}};
        if (const std::string action = ActionOn(world, planet); !action.empty()) {
            throw Refusal{409, {"SERVICE_ERROR", "ACTION_IN_PROGRESS"}, {{"action", action}, {"sibling", sibling}}};
        }
        if (const Spot spot = planet.Where(); HasFlights(world, &spot)) {
            throw Refusal{409, {"SERVICE_ERROR", "ACTIVE_FLEET"}, {{"sibling", sibling}}};
        }
    }
    for (const Planet& planet : all | std::views::filter(isLeft)) {
        for (const auto& [id, amount] : planet.Has) {
            CountAsGiven(world, world.Player.Id(), id, amount, 0);
        }
    }
    std::erase_if(all, isLeft);
    for (const char* kept : {"homeSpaceObjectId", "currentSpaceObjectId"}) {
        Json& id = world.Player.Record[kept];
        if (!std::ranges::count(all, id.get<int>(), &Planet::Id)) {
            id = all.front().Id;
        }
    }
    return {204};
}

Answer GetResources(const Request& request, World& world) {
    const auto found = std::ranges::find(world.Planets.All, std::stoll(request.Captures[0]), &Planet::Id);
    if (found == world.Planets.All.end()) {
        throw Refusal{409, {"SPACE_OBJECT_NOT_OWNED_BY_PLAYER"}};
    }
    Json amounts = Json::array();
    for (const Json& resource : ResourcesOf(world, *found)) {
        amounts.push_back({{"resource", resource.at("resource")},
            {"amount", static_cast<std::int64_t>(resource.at("amount").get<double>())}});
    }
    return {200, amounts};
}

}  // namespace

std::vector<Endpoint> PlanetEndpoints() {
    return {
        {"GET", "player/me/spaceObject/current", GetCurrentPlanet},
        {"PATCH", "player/me/spaceObject/current", PatchCurrentPlanet},
        {"PATCH", "player/me/spaceObject/{}", PatchPlanet},
        {"DELETE", "player/me/spaceObject/{}", DeletePlanet},
        {"GET", "player/me/spaceObject/{}/resources", GetResources},
    };
}

}  // namespace zorna::practice
