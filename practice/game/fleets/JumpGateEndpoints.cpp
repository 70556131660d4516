#include <algorithm>

#include "practice/World.h"
#include "practice/game/Endpoints.h"

namespace zorna::practice {
namespace {

/// When the gate of a moon is ready again, in seconds since 1970; 0 when it is.
std::int64_t CooldownOf(const World& world, const Planet& moon) {
    const auto ready = world.Plans.GatesReadyAt.find(moon.Id);
    return ready == world.Plans.GatesReadyAt.end() || ready->second <= world.Planets.Now ? 0 : UnixTime(ready->second);
}

Answer GetTargets(const Request&, World& world) {
    const Planet& from = world.CurrentPlanet();
    if (from.Level(kJumpGate) < 1) {
        throw Refusal{409, {"TECHNOLOGY_REQUIRED"}, {{"technologyId", kJumpGate}}};
    }
    Json targets = Json::array();
    for (const Planet& moon : world.Planets.All) {
        if (moon.Id != from.Id && moon.Level(kJumpGate) > 0) {
            targets.push_back(moon.Record);
            targets.back().update({{"id", moon.Id},
                {"owner", {{"type", "player"}, {"id", world.Player.Id()}, {"name", world.Player.Name()}}}});
        }
    }
    Json answer{{"targets", targets}};
    if (const std::int64_t cooldown = CooldownOf(world, from)) {
        answer["cooldown"] = cooldown;
    }
    return {200, answer};
}

Answer PostJump(const Request& request, World& world) {
    const Json content = request.Content();
    Planet& from = world.CurrentPlanet();
    const auto to =
        std::ranges::find(world.Planets.All, content.at("targetSpaceObjectId").get<std::int64_t>(), &Planet::Id);
    const Units ships = UnitsIn(content.at("technologies"));
    const bool isThere = to != world.Planets.All.end();
    const char* reason =
        from.Level(kJumpGate) < 1       ? "TECHNOLOGY_REQUIRED"
        : !isThere                      ? "JUMPGATE_ONLY_ON_OWN_SPACE_OBJECT"
        : to->Id == from.Id             ? "SAME_SOURCE_AND_TARGET"
        : !to->IsMoon()                 ? "ACTION_NOT_ALLOWED_ON_TARGET_SPACE_OBJECT_TYPE"
        : to->Level(kJumpGate) < 1      ? "TECHNOLOGY_REQUIRED_TARGET_SPACE_OBJECT"
        : CooldownOf(world, from)       ? "JUMPGATE_SOURCE_SPACE_OBJECT_COOLDOWN"
        : CooldownOf(world, *to)        ? "JUMPGATE_TARGET_SPACE_OBJECT_COOLDOWN"
        : world.Fleets.AreShipsOccupied ? "FLEET_OCCUPIED"
        : SumOf(ships) < 1              ? "NO_SHIP_SELECTED"
        : std::ranges::any_of(
              ships, [&](const auto& ship) { return ship.second > from.Level(ship.first); })
            ? "NOT_ENOUGH_SHIPS"
            : nullptr;
    if (reason) {
        throw Refusal{409, {reason},
            {{"cooldown", isThere ? std::max(CooldownOf(world, from), CooldownOf(world, *to)) : 0},
                {"allowedSpaceObjectTypes", {"moon"}}, {"technologies", {{{"technologyId", kJumpGate}}}}}};
    }
    Take(from.Has, ships);
    Add(to->Has, ships);
    const auto cooling =
        std::chrono::seconds(std::max<std::int64_t>(static_cast<std::int64_t>(3600 / world.Planets.Speed), 2));
    world.Plans.GatesReadyAt[from.Id] = world.Plans.GatesReadyAt[to->Id] = world.Planets.Now + cooling;
    return {204};
}

}  // namespace

std::vector<Endpoint> JumpGateEndpoints() {
    return {
        {"GET", "player/me/spaceObject/current/technology/{}/jumpGate/targets", GetTargets},
        {"POST", "player/me/spaceObject/current/technology/{}/jumpGate", PostJump},
    };
}

}  // namespace zorna::practice
