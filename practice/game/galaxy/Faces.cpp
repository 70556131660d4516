#include "practice/game/galaxy/Faces.h"

#include "practice/World.h"
#include "practice/game/galaxy/Ground.h"

namespace zorna::practice {

Json FaceOf(const World& world, std::int64_t playerId) {
    const auto seat = world.Others.find(playerId);
    if (playerId == world.Player.Id() || seat != world.Others.end()) {
        const Json& self = (seat != world.Others.end() ? seat->second : world).Player.Record;
        Json face{{"type", "player"}, {"status", Json::array()}};
        for (const char* member :
            {"id", "platformUserId", "name", "language", "classId", "highscore", "alliance", "rankId"}) {
            face[member] = self.at(member);
        }
        return face;
    }
    const Neighbour* neighbour = world.Galaxy.FindPlayer(playerId);
    if (!neighbour) {
        return nullptr;
    }
    Json face{{"type", neighbour->Type}, {"id", playerId}, {"platformUserId", "practice-" + std::to_string(playerId)},
        {"name", neighbour->Name}, {"language", neighbour->Language}, {"classId", neighbour->ClassId},
        {"rankId", neighbour->Rank}, {"status", neighbour->Status},
        {"highscore",
            {{"position", neighbour->HighscorePosition}, {"totalNumberOfPlayers", 1000}, {"score", neighbour->Score}}}};
    if (const Alliance* alliance = world.Galaxy.FindAlliance(neighbour->AllianceId)) {
        face["alliance"] = FaceOf(*alliance);
    }
    return face;
}

Json FaceOf(const Alliance& alliance) {
    return {{"id", alliance.Id}, {"name", alliance.Name}, {"tag", alliance.Tag}, {"classId", alliance.ClassId},
        {"language", alliance.Language}};
}

Json FaceOf(const Site& site) {
    return {{"id", site.Id}, {"name", site.Name}, {"type", site.Where.Type}, {"coordinates", site.Where.At},
        {"imageInformation", site.Look}, {"isSkinAnimated", false},
        {"flags", site.IsDestroyed ? Json::array({"destroyed"}) : Json::array()}};
}

Json FaceOf(World& world, const Spot& spot) {
    if (const auto site = world.Galaxy.Sites.find(spot); site != world.Galaxy.Sites.end()) {
        return FaceOf(site->second);
    }
    if (const auto ground = GroundAt(world, spot)) {
        Json face = FaceOf(Site{ground->Id, ground->OwnerId, spot, ground->Name, ground->Look});
        face.update(ground->Skin);
        return face;
    }
    return FaceOf(Site{.Where = spot, .Name = ""});
}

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
