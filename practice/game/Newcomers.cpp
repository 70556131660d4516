#include "practice/game/Newcomers.h"

#include <algorithm>

#include "practice/World.h"
#include "practice/game/fleets/Expeditions.h"
#include "practice/game/galaxy/Ground.h"

namespace zorna::practice {
namespace {

/// How many artifacts the first research costs that can be bought with them.
constexpr int kFirstArtifacts = 200;

/// A free place among the players whom the first player knows.
Place FreePlace(World& world) {
    for (std::int64_t system = 222;; ++system) {
        for (std::int64_t position = 6; position <= 11; ++position) {
            const Place place{4, system, position};
            if (!GroundAt(world, {place}) && !world.Galaxy.Reserved.contains(place)) {
                return place;
            }
        }
    }
}

Json RecordOf(std::int64_t id, const std::string& name, int planetId, const Json& darkMatter) {
    const std::string account = "newcomer-" + std::to_string(id);
    Json record = NewPlayer();
    record.update({{"id", id}, {"platformUserId", account}, {"platformAccountId", account}, {"name", name},
        {"homeSpaceObjectId", planetId}, {"currentSpaceObjectId", planetId}, {"classId", 0}, {"alliance", nullptr},
        {"rankId", "unknown"}, {"planetSlots", 2}, {"fleetSlots", 3}, {"expeditionSlots", 1}, {"status", {"noob"}}});
    record["resources"] = {{{"resource", "darkMatter"}, {"amount", darkMatter}, {"bought", 0}, {"found", darkMatter}},
        {{"resource", "honorScore"}, {"amount", 0}, {"bought", 0}, {"found", 0}}};
    record["lifeforms"]["discovered"] = Json::array({NewLifeform(1)});
    record["lifeforms"]["artifacts"]["current"] = kFirstArtifacts;
    return record;
}

}  // namespace

std::int64_t SettleNewcomer(World& world, const std::string& name) {
    constexpr std::int64_t kFirstNewcomer = 1000;
    std::int64_t id = world.Galaxy.FindPlayer(kFirstPlayer) ? kFirstNewcomer : kFirstPlayer;
    while (world.Galaxy.FindPlayer(id)) {
        ++id;
    }
    // The number is far from those of other players' planets.
    const int planetId = static_cast<int>(id * 100);
    const Place home = FreePlace(world);
    Seat seat;
    seat.Planets.All = {{.Id = planetId,
        .Record = {{"name", "Homeworld"}, {"type", "planet"}, {"coordinates", home}, {"imageInformation", "terra-4711"},
            {"isSkinAnimated", false}, {"size", 12800}, {"temperature", TemperatureAt(home)}},
        .Fields = 163,
        // These resources suffice for all that the player's first steps ask for, even if he leaves their rewards for
        // later.
        .Stock = {{"metal", 9000}, {"crystal", 9000}, {"deuterium", 6000}}}};
    seat.Planets.Researches = {{kEspionageTechnology, 2}, {kCombustionDrive, 2}};
    seat.Planets.Officers.clear();
    seat.Planets.Speed = world.Planets.Speed;
    seat.Planets.Haste = 100;
    seat.Planets.Now = world.Now();
    seat.Player.Record = RecordOf(id, name, planetId, world.StaticData.Settings.at("general").at("darkMatterBonus"));
    seat.Settings.Record["immersivePlayerIntroduction"] = {{"hideHighlights", false}};
    // The player sends as many probes as the first steps ask him to build.
    seat.Settings.Record["espionageProbe"]["amount"] = 1;
    seat.Settings.Record["player"]["defaultEspionageProbeAmount"] = 1;
    seat.Notes.Notes = Json::array();
    seat.Introduction = {.IsOver = false};
    seat.Profile.Title.clear();
    seat.Achievements = {.Flights = {}, .Victories = 0, .UnderWay = std::chrono::seconds(0)};
    seat.Events = {.Running = world.Events.Running, .Begin = world.Events.Begin, .End = world.Events.End, .Tritium = 0};
    seat.Mail.HasPast = true;
    seat.Shop = {.Inventory = {}, .FreeClasses = 1};
    world.Galaxy.Players.push_back({.Id = id, .Name = name, .Status = {"noob"}});
    world.Others.emplace(id, std::move(seat));
    return id;
}

}  // namespace zorna::practice
