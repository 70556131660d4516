/*
 * Builds the JSON by which players, alliances and places are shown to a client. Players start from
 * their entry in the galaxy, and those who hold a seat have parts of it replaced from their own
 * record. Places of the various sources are all brought into the form of a Site first, so they
 * share one set of members.
 */
#include "practice/game/galaxy/Faces.h"

#include "practice/World.h"
#include "practice/game/Standings.h"
#include "practice/game/galaxy/Ground.h"

namespace zorna::practice {

// Somebody without a seat gets an id made from his number, so player 7 becomes practice-7.
std::string PlatformIdOf(const World& world, std::int64_t playerId) {
    const Seat* seat = world.FindSeat(playerId);
    return seat ? seat->Player.Record.at("platformUserId").get<std::string>() : "practice-" + std::to_string(playerId);
}

Json FaceOf(const World& world, std::int64_t playerId) {
    const Neighbour* neighbour = world.Galaxy.FindPlayer(playerId);
    // An unknown player gives JSON null, not an empty object.
    if (!neighbour) {
        return nullptr;
    }
    Json face{{"type", neighbour->Type}, {"id", playerId}, {"platformUserId", PlatformIdOf(world, playerId)},
        {"name", neighbour->Name}, {"language", neighbour->Language}, {"classId", neighbour->ClassId},
        {"rankId", neighbour->Rank}, {"status", neighbour->Status}, {"highscore", HighscoreOf(world, playerId)}};
    if (const Seat* seat = world.FindSeat(playerId)) {
        const Json& self = seat->Player.Record;
        // The seat's own record wins over the entry in the galaxy. It also brings the alliance,
        // which for others is looked up in the branch below.
        for (const char* member : {"name", "language", "classId", "alliance", "rankId", "status"}) {
            face[member] = self.at(member);
        }
        if (!self.at("vacationModeUntil").is_null()) {
            // Goes into the copy in the face; the record itself keeps its status as it was.
            face["status"].push_back("vacation");
        }
    } else if (const Alliance* alliance = world.Galaxy.FindAlliance(neighbour->AllianceId)) {
        face["alliance"] = FaceOf(*alliance);
    }
    return face;
}

Json FaceOf(const Alliance& alliance) {
    return {{"id", alliance.Id}, {"name", alliance.Name}, {"tag", alliance.Tag}, {"classId", alliance.ClassId},
        {"language", alliance.Language}};
}

// Adds the number of members, counted anew on each call, to the plain face of the alliance.
Json FaceWithMembers(const World& world, const Alliance& alliance) {
    Json face = FaceOf(alliance);
    face["memberCount"] = MembersOf(world, alliance.Id).size();
    return face;
}

Json FaceOf(const Site& site) {
    return {{"id", site.Id}, {"name", site.Name}, {"type", site.Where.Type}, {"coordinates", site.Where.At},
        {"imageInformation", site.Look}, {"isSkinAnimated", false},
        {"flags", site.IsDestroyed ? Json::array({"destroyed"}) : Json::array()}};
}

Json FaceOf(World& world, const Spot& spot) {
    // A stored site comes first, and only without one is the ground asked. That way the flag for a
    // destroyed site reaches the client.
    if (const auto site = world.Galaxy.Sites.find(spot); site != world.Galaxy.Sites.end()) {
        return FaceOf(site->second);
    }
    if (const auto ground = GroundAt(world, spot)) {
        Json face = FaceOf(Site{ground->Id, ground->OwnerId, spot, ground->Name, ground->Look});
        // Merged last, so the skin replaces members of the same name, such as the default for
        // isSkinAnimated.
        face.update(ground->Skin);
        return face;
    }
    // Nothing is there: the face still carries type and coordinates, with an empty name.
    return FaceOf(Site{.Where = spot, .Name = ""});
}

// Offers nothing for unknown ids, for neighbours of another type than player, or for the player
// himself. Buddies can be written to but not asked again.
Json ActionsOn(const World& world, std::int64_t playerId) {
    const Neighbour* neighbour = world.Galaxy.FindPlayer(playerId);
    if (!neighbour || neighbour->Type != "player" || playerId == world.Player.Id()) {
        return Json::array();
    }
    return world.Social.AreBuddies(world.Player.Id(), playerId)
               ? Json::array({"message"})
               : Json::array({"message", "buddyRequest"});
}

}  // namespace zorna::practice
