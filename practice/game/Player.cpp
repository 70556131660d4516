#include "practice/game/Player.h"

#include <algorithm>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/UnixTime.h"

namespace zorna::practice {
namespace {

using std::chrono::days;
using std::chrono::seconds;

Json SpaceObject(int id, const char* name, const char* type, int position, int fields, Json siblings) {
    return {{"id", id}, {"name", name}, {"type", type},
        {"coordinates", {{"galaxy", 1}, {"system", 2}, {"position", position}}}, {"isSkinAnimated", false},
        {"fields", {{"used", 12}, {"total", fields}}}, {"temperature", {{"min", 12}, {"max", 52}}},
        {"siblingSpaceObjects", std::move(siblings)}, {"status", Json::array()}};
}

Answer GetPlayer(const Request&, World& world) { return {200, world.Player.Record}; }

void Rename(PlayerState& player, const std::string& name) {
    if (name == player.Name()) {
        return;
    }
    if (player.TakenNames.contains(name)) {
        throw Refusal{409, {"NAME_ALREADY_USED"}};
    }
    const Json& cooldown = player.Record["nameChangeCooldown"];
    if (cooldown.is_number() && cooldown > UnixTimeIn(seconds(0))) {
        throw Refusal{409, {"NAME_CHANGE_COOLDOWN"}};
    }
    player.Record["name"] = name;
}

void Select(PlayerState& player, const Json& wanted) {
    const std::int64_t id = wanted.is_string() ? std::stoll(wanted.get<std::string>()) : wanted.get<std::int64_t>();
    const Json& owned = player.Record.at("spaceObjects");
    if (std::ranges::none_of(owned, [&](const Json& spaceObject) { return spaceObject.at("id") == id; })) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "spaceObject"}}};
    }
    player.Record["currentSpaceObjectId"] = id;
}

Answer PatchPlayer(const Request& request, World& world) {
    const Json wanted = request.Content();
    if (wanted.contains("currentSpaceObjectId")) {
        Select(world.Player, wanted.at("currentSpaceObjectId"));
    }
    if (wanted.contains("name")) {
        Rename(world.Player, wanted.at("name"));
    }
    return {204};
}

}  // namespace

Json NewPlayer() {
    const auto planet = SpaceObject(1, "Homeworld", "planet", 3, 163, {{{"id", 2}, {"type", "moon"}}});
    const auto moon = SpaceObject(2, "Lantern", "moon", 3, 4, {{{"id", 1}, {"type", "planet"}}});
    const auto colony = SpaceObject(3, "New Haven", "planet", 8, 201, Json::array());
    return {
        {"id", 1},
        {"platformUserId", "practice-user"},
        {"platformAccountId", "practice-account"},
        {"name", "Commander Vega"},
        {"language", "en"},
        {"homeSpaceObjectId", 1},
        {"currentSpaceObjectId", 1},
        {"classId", 1},
        {"profilePicture", "captain"},
        {"alliance", {{"id", 7}, {"name", "Northern Light"}, {"tag", "NL"}, {"classId", 2}, {"language", "en"}}},
        {"resources", {{{"resource", "darkMatter"}, {"amount", 12500}, {"bought", 8000}, {"found", 4500}},
                          {{"resource", "honorScore"}, {"amount", 320}, {"bought", 0}, {"found", 320}}}},
        {"flaggedForDeletion", false},
        {"officers", {{{"officerId", 2}, {"expires", UnixTimeIn(days(6))}}}},
        {"buildListSlots", 5},
        {"fleetTemplateSlots", 4},
        {"newbieProtectionsCooldownTime", nullptr},
        {"nameChangeCooldown", nullptr},
        {"vacationModeUntil", nullptr},
        {"validated", true},
        {"rankId", "rank_starlord3"},
        {"switchSystemCoordinatesDeuteriumCosts", 10},
        {"spaceObjects", {planet, moon, colony}},
        {"planetSlots", 6},
        {"fleetSlots", 8},
        {"expeditionSlots", 2},
        {"highscore", {{"position", 128}, {"totalNumberOfPlayers", 2150}, {"score", 64000}}},
        {"settings", {{"defaultEspionageProbeAmount", 3}, {"showDiscoveryWarning", true}, {"canUseExodus", false},
                         {"planetMovesFree", 1}}},
        {"lifeforms", {{"discovered", {{{"lifeformId", 1}, {"level", 4}, {"technologyBonusPercentage", 0.4},
                                          {"nextLevelExperience", {{"current", 120}, {"needed", 900}}}}}},
                          {"artifacts", {{"current", 40}, {"storageCapacity", 3600}}}}},
        {"discoveryMissions", 0},
        {"discoveryMissionsLimit", 4},
        {"status", Json::array()},
    };
}

std::vector<Endpoint> PlayerEndpoints() {
    return {
        {"GET", "player/me", GetPlayer},
        {"PATCH", "player/me", PatchPlayer},
    };
}

}  // namespace zorna::practice
