/*
 * Lets a player turn an attack under way into a union, invite others to it and look at unions.
 * PostUnion ties a flight and a new union together by a shared number, and PatchUnion replaces the
 * name and members later. Both get their member list from MembersIn, which refuses whoever may not
 * be invited. The feature switch is checked before anything else in each handler, directly or
 * through OwnUnion.
 */
#include <algorithm>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/Standings.h"
#include "practice/game/galaxy/Ground.h"

namespace zorna::practice {
namespace {

void RequireUnions(const World& world) {
    if (!world.StaticData.Settings.at("features").at("unionFleets")) {
        throw Refusal{403, {"FEATURE_DISABLED"}, {{"feature", "fleetUnion"}}};
    }
}

/// The unions of others that the player can join.
Answer GetUnions(const Request&, World& world) {
    RequireUnions(world);
    Json invitations = Json::array();
    for (const Union& each : world.Fleets.Unions) {
        const auto ground = GroundAt(world, each.Target);
        // A union is left out when nothing is found at its target or when the player is not among
        // its members.
        if (!ground || !std::ranges::count(each.Members, world.Player.Id())) {
            continue;
        }
        // May be null when the owner is not a known player; the rank then reads unknown and the
        // status is empty.
        const Neighbour* victim = world.Galaxy.FindPlayer(ground->OwnerId);
        Json target{{"id", ground->Id}, {"name", ground->Name}, {"type", each.Target.Type},
            {"coordinates", each.Target.At}, {"imageInformation", ground->Look}, {"isSkinAnimated", false}};
        target["player"] = {{"id", ground->OwnerId}, {"name", NameOf(world, ground->OwnerId)},
            {"rankId", victim ? victim->Rank : "unknown"}, {"status", victim ? Json(victim->Status) : Json::array()},
            {"highscorePosition", HighscoreOf(world, ground->OwnerId).at("position")}};
        invitations.push_back({{"id", each.Id}, {"name", each.Name},
            {"owner", {{"id", each.OwnerId}, {"name", NameOf(world, each.OwnerId)}}},
            {"arrivalTime", UnixTime(each.Arrival)}, {"target", target}});
    }
    return {200, invitations};
}

// Finds a union that the player may manage. One that does not exist gives 404, one founded by
// somebody else 403. The reference points into the world, so PatchUnion changes the stored union
// through it.
Union& OwnUnion(const Request& request, World& world) {
    RequireUnions(world);
    Union* found = world.Fleets.FindUnion(std::stoll(request.Captures[0]));
    if (!found) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "fleetUnion"}}};
    }
    if (found->OwnerId != world.Player.Id()) {
        throw Refusal{403, {"RESOURCE_NOT_OWNED"}, {{"resourceType", "fleetUnion"}}};
    }
    return *found;
}

Answer GetUnion(const Request& request, World& world) {
    const Union& wanted = OwnUnion(request, world);
    Json members = Json::array();
    for (const std::int64_t id : wanted.Members) {
        members.push_back({{"playerId", id}, {"name", NameOf(world, id)}});
    }
    return {200, {{"id", wanted.Id}, {"name", wanted.Name}, {"members", members}}};
}

/// The members that a body names; the founder belongs to them anyway.
std::vector<std::int64_t> MembersIn(const Json& content, const World& world, const Spot& target) {
    // The founder stands first. If the body names him too, he is skipped below instead of being
    // refused as a duplicate.
    std::vector<std::int64_t> members{world.Player.Id()};
    const Neighbour* victim = OwnerAt(world, target);
    for (const Json& each : content.at("members")) {
        const std::int64_t id = each.at("playerId");
        const Neighbour* invited = world.Galaxy.FindPlayer(id);
        if (id == world.Player.Id()) {
            continue;
        }
        // Has to come before the status is read, since an unknown id gives a null pointer.
        if (!invited) {
            throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "player"}}};
        }
        // Catches an id that the body names twice; the list being built is all it is compared
        // with.
        if (std::ranges::count(members, id)) {
            throw Refusal{409, {"FLEET_UNION_ALREADY_MEMBER"}, {{"playerId", id}}};
        }
        // The owner of the target cannot be invited to the attack on himself. A target without an
        // owner gives a null victim, which no invited player equals at this point.
        if (invited->Is("vacation") || invited->Is("banned") || invited == victim) {
            throw Refusal{409, {"FLEET_UNION_INVITE_PLAYER_FORBIDDEN"}, {{"playerId", id}}};
        }
        members.push_back(id);
    }
    return members;
}

// Checks the flight step by step: it must exist, belong to the player, be in no union yet, not go
// to the event planet and be a plain attack that is still in Leg::Leave.
Answer PostUnion(const Request& request, World& world) {
    RequireUnions(world);
    auto& flights = world.Fleets.Flights;
    const auto flight = std::ranges::find(flights, std::stoll(request.Captures[0]), &Flight::Id);
    if (flight == flights.end()) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "fleet"}}};
    }
    if (flight->OwnerId != world.Player.Id()) {
        throw Refusal{403, {"RESOURCE_NOT_OWNED"}, {{"resourceType", "fleet"}}};
    }
    if (flight->UnionId) {
        throw Refusal{409, {"FLEET_UNION_ALREADY_MEMBER"}, {{"playerId", world.Player.Id()}}};
    }
    if (flight->To.At == kBirthdayPlanet) {
        throw Refusal{409, {"FLEET_UNION_EVENT_PLANET"}};
    }
    if (flight->Mission != kAttack || flight->Now != Leg::Leave) {
        throw Refusal{409, {"FLEET_UNION_WRONG_MISSION_TYPE"}};
    }
    const Json content = request.Content();
    // The number is only previewed here and taken further down. If LastUnion is 4, the union gets
    // 5, and the increment below gives the flight 5 as well. MembersIn can still refuse in
    // between, and then neither the counter nor the flight has changed.
    Union made{.Id = world.Fleets.LastUnion + 1,
        .OwnerId = world.Player.Id(),
        .Name = content.at("name").is_string() ? content.at("name") : Json(""),
        .Members = MembersIn(content, world, flight->To),
        .Target = flight->To,
        .Arrival = flight->Arrival};
    // From here on the flight counts as a union attack, so a second request for it is refused by
    // the check of its UnionId.
    flight->Mission = kUnionAttack;
    flight->UnionId = ++world.Fleets.LastUnion;
    world.Fleets.Unions.push_back(std::move(made));
    return {201};
}

Answer PatchUnion(const Request& request, World& world) {
    Union& changed = OwnUnion(request, world);
    const Json content = request.Content();
    // The body replaces the whole list, so members it does not name drop out, while MembersIn puts
    // the founder back in. It builds a list of its own, so a refusal leaves the old members in
    // place.
    changed.Members = MembersIn(content, world, changed.Target);
    changed.Name = content.at("name");
    return {204};
}

}  // namespace

std::vector<Endpoint> UnionEndpoints() {
    return {
        {"GET", "player/me/unionFleets", GetUnions},
        {"GET", "player/me/unionFleet/{}", GetUnion},
        {"POST", "player/me/fleet/{}/union", PostUnion},
        {"PATCH", "player/me/unionFleet/{}", PatchUnion},
    };
}

}  // namespace zorna::practice
