#include "practice/game/Player.h"

#include <algorithm>
#include <cmath>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/Perks.h"
#include "practice/game/UnixTime.h"
#include "practice/game/galaxy/Faces.h"
#include "practice/game/galaxy/Ground.h"
#include "practice/game/planets/LevelTables.h"
#include "practice/game/planets/Records.h"

namespace zorna::practice {
namespace {

using std::chrono::days;
using std::chrono::seconds;

Answer GetPlayer(const Request&, World& world) {
    Json player = world.Player.Record;
    const Json face = FaceOf(world, world.Player.Id());
    player.update({{"highscore", face.at("highscore")}, {"status", face.at("status")}});
    player["settings"] = world.Settings.Record.at("player");
    player["spaceObjects"] = OwnedPlanetsOf(world);
    player["officers"] = Json::array();
    for (const int id : {kCommander, kAdmiral, kEngineer, kGeologist, kTechnocrat, kStaff}) {
        if (const Moment until = world.Planets.ServesUntil(id); until != Moment()) {
            player["officers"].push_back({{"officerId", id}, {"expires", UnixTime(until)}});
        }
    }
    player["buildListSlots"] = BuildListSlots(world);
    player["planetSlots"] = PlanetSlots(world);
    player["fleetSlots"] = FleetSlots(world);
    player["expeditionSlots"] = ExpeditionSlots(world);
    player["discoveryMissions"] =
        std::ranges::count(world.Fleets.Flights, static_cast<int>(kDiscovery), &Flight::Mission);
    return {200, player};
}

void Rename(World& world, const std::string& name) {
    PlayerState& player = world.Player;
    if (name == player.Name()) {
        return;
    }
    const auto isHis = [&](const Neighbour& each) { return NameOf(world, each.Id) == name; };
    if (player.TakenNames.contains(name) || std::ranges::any_of(world.Galaxy.Players, isHis)) {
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
        Rename(world, wanted.at("name"));
    }
    return {204};
}

/// How many slots the player has without research and all who serve him.
std::int64_t SlotsOf(const Seat& seat, const char* name) { return seat.Player.Record.at(name); }
std::int64_t Number(const Seat& seat, Perk perk) { return std::llround(PerksOf(seat, perk)); }
std::int64_t LevelOf(const Seat& seat, int research) {
    const auto found = seat.Planets.Researches.find(research);
    return found != seat.Planets.Researches.end() ? found->second : 0;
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
        {"alliance", {{"id", 7}, {"name", "Northern Light"}, {"tag", "LUX"}, {"classId", 2}, {"language", "en"}}},
        {"resources", {{{"resource", "darkMatter"}, {"amount", 8150}, {"bought", 5000}, {"found", 3150}},
                          {{"resource", "honorScore"}, {"amount", 320}, {"bought", 0}, {"found", 320}}}},
        {"flaggedForDeletion", false},
        {"buildListSlots", 2},
        {"fleetTemplateSlots", 4},
        {"newbieProtectionsCooldownTime", nullptr},
        {"nameChangeCooldown", nullptr},
        {"vacationModeUntil", nullptr},
        {"validated", true},
        {"rankId", "rank_starlord3"},
        {"switchSystemCoordinatesDeuteriumCosts", 10},
        {"planetSlots", 1},
        {"fleetSlots", 1},
        {"expeditionSlots", 1},
        {"lifeforms", {{"discovered", {Discovered(1, 4, 120), Discovered(2, 2, 310), Discovered(3, 7, 640)}},
                          {"artifacts", {{"current", 1840}, {"storageCapacity", 3600}}}}},
        {"discoveryMissions", 0},
        {"discoveryMissionsLimit", 4},
        {"status", Json::array()},
    };
}

std::int64_t BuildListSlots(const Seat& seat) { return SlotsOf(seat, "buildListSlots") + Number(seat, Perk::Orders); }

std::int64_t PlanetSlots(const Seat& seat) {
    return std::max(SlotsOf(seat, "planetSlots"), 1 + ColoniesAt(LevelOf(seat, kAstrophysics)));
}

std::int64_t FleetSlots(const Seat& seat) {
    return SlotsOf(seat, "fleetSlots") + LevelOf(seat, kComputerTechnology) + Number(seat, Perk::Fleets);
}

std::int64_t ExpeditionSlots(const Seat& seat) {
    const std::int64_t astrophysics = LevelOf(seat, kAstrophysics);
    return astrophysics < 1 ? 0
                            : std::max(SlotsOf(seat, "expeditionSlots"), ExpeditionsAt(astrophysics)) +
                                  Number(seat, Perk::Expeditions);
}

std::int64_t PlayerState::AmountOf(int resource) const { return Record.at("resources").at(resource).at("amount"); }

void PlayerState::Gain(int resource, const char* how, std::int64_t amount) {
    Json& gained = Record["resources"][resource];
    for (const char* part : {"amount", how}) {
        gained[part] = gained.at(part).get<std::int64_t>() + amount;
    }
}

void PlayerState::PayDarkMatter(std::int64_t amount) {
    Json& darkMatter = Record["resources"][kDarkMatter];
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
