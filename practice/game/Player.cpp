#include "practice/game/Player.h"

#include <algorithm>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/UnixTime.h"
#include "practice/game/planets/Records.h"

namespace zorna::practice {
namespace {

using std::chrono::days;
using std::chrono::seconds;

Answer GetPlayer(const Request&, World& world) {
    Json player = world.Player.Record;
    player["settings"] = world.Settings.Record.at("player");
    player["spaceObjects"] = OwnedPlanetsOf(world);
    player["officers"] = Json::array();
    for (const auto& [id, until] : world.Planets.Officers) {
        player["officers"].push_back({{"officerId", id}, {"expires", UnixTime(until)}});
    }
    player["fleetSlots"] = FleetSlots(world);
    player["expeditionSlots"] = ExpeditionSlots(world);
    player["discoveryMissions"] =
        std::ranges::count(world.Fleets.Flights, static_cast<int>(kDiscovery), &Flight::Mission);
    return {200, player};
}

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
    if (player.NamePrice > player.DarkMatter()) {
        throw Refusal{409, {"MISSING_RESOURCES"}};
    }
    player.PayDarkMatter(player.NamePrice);
    player.Record["name"] = name;
}

void Select(World& world, const Json& wanted) {
    const std::int64_t id = wanted.is_string() ? std::stoll(wanted.get<std::string>()) : wanted.get<std::int64_t>();
    world.Player.Record["currentSpaceObjectId"] = world.Planets.Find(id).Id;
}

Answer PatchPlayer(const Request& request, World& world) {
    const Json wanted = request.Content();
    if (wanted.contains("currentSpaceObjectId")) {
        Select(world, wanted.at("currentSpaceObjectId"));
    }
    if (wanted.contains("name")) {
        Rename(world.Player, wanted.at("name"));
    }
    return {204};
}

Json Discovered(int lifeform, int level, int experience) {
    return {{"lifeformId", lifeform}, {"level", level}, {"technologyBonusPercentage", level / 10.0},
        {"nextLevelExperience", {{"current", experience}, {"needed", 900}}}};
}

}  // namespace

Json NewPlayer() {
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
        {"resources", {{{"resource", "darkMatter"}, {"amount", 8150}, {"bought", 5000}, {"found", 3150}},
                          {{"resource", "honorScore"}, {"amount", 320}, {"bought", 0}, {"found", 320}}}},
        {"flaggedForDeletion", false},
        {"buildListSlots", 5},
        {"fleetTemplateSlots", 4},
        {"newbieProtectionsCooldownTime", nullptr},
        {"nameChangeCooldown", nullptr},
        {"vacationModeUntil", nullptr},
        {"validated", true},
        {"rankId", "rank_starlord3"},
        {"switchSystemCoordinatesDeuteriumCosts", 10},
        {"planetSlots", 9},
        {"fleetSlots", 1},
        {"expeditionSlots", 2},
        {"highscore", {{"position", 128}, {"totalNumberOfPlayers", 1000}, {"score", 64000}}},
        {"lifeforms", {{"discovered", {Discovered(1, 4, 120), Discovered(2, 2, 310), Discovered(3, 7, 640)}},
                          {"artifacts", {{"current", 1840}, {"storageCapacity", 3600}}}}},
        {"discoveryMissions", 0},
        {"discoveryMissionsLimit", 4},
        {"status", Json::array()},
    };
}

std::int64_t FleetSlots(const World& world) {
    constexpr int kGeneral = 2;
    const auto computers = world.Planets.Researches.find(kComputerTechnology);
    return world.Player.Record.at("fleetSlots").get<std::int64_t>() +
           (computers != world.Planets.Researches.end() ? computers->second : 0) +
           (world.Planets.HasOfficer(kAdmiral) ? 2 : 0) + (world.Planets.HasOfficer(kStaff) ? 1 : 0) +
           (world.Player.Record.at("classId") == kGeneral ? 2 : 0);
}

std::int64_t ExpeditionSlots(const World& world) {
    return world.Player.Record.at("expeditionSlots").get<std::int64_t>() + (world.Planets.HasOfficer(kAdmiral) ? 1 : 0);
}

std::int64_t PlayerState::DarkMatter() const { return Record.at("resources").at(0).at("amount"); }

void PlayerState::Gain(int resource, const char* how, std::int64_t amount) {
    Json& gained = Record["resources"][resource];
    for (const char* part : {"amount", how}) {
        gained[part] = gained.at(part).get<std::int64_t>() + amount;
    }
}

void PlayerState::PayDarkMatter(std::int64_t amount) {
    Json& darkMatter = Record["resources"][0];
    const std::int64_t found = std::min(amount, darkMatter.at("found").get<std::int64_t>());
    for (const auto& [part, paid] :
        {std::pair("amount", amount), std::pair("found", found), std::pair("bought", amount - found)}) {
        darkMatter[part] = darkMatter.at(part).get<std::int64_t>() - paid;
    }
}

std::vector<Endpoint> PlayerEndpoints() {
    return {
        {"GET", "player/me", GetPlayer},
        {"PATCH", "player/me", PatchPlayer},
    };
}

}  // namespace zorna::practice
