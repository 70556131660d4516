#include <algorithm>
#include <functional>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/alliance/Permissions.h"
#include "practice/game/galaxy/Faces.h"

namespace zorna::practice {
namespace {

using namespace std::chrono_literals;

/// Takes an applicant in, and tells him and all who were there before him.
void Accept(World& world, const AllianceApplication& application, const char* words) {
    const auto [player, id] = std::pair(application.PlayerId, application.AllianceId);
    const Json alliance = FaceOf(*world.Galaxy.FindAlliance(id));
    const auto members = MembersOf(world, id);
    MoveTo(world, player, id);
    Tell(world, player, {{"type", "allianceApplicationAccepted"}, {"reason", words}}, alliance);
    for (const std::int64_t member : members) {
        Tell(world, member, {{"type", "allianceMemberJoined"}, {"player", FaceOf(world, player)}}, alliance);
    }
}

/// Lets the alliance decide on an application by itself, if nobody has done so by then.
void DecideLater(World& world, std::int64_t applicationId) {
    world.After(60s, [applicationId](World& later) {
        const auto& open = later.Alliances.Applications;
        const auto application = std::ranges::find(open, applicationId, &AllianceApplication::Id);
        if (application != open.end()) {
            Accept(later, *application, "Welcome aboard!");
        }
    });
}

Answer PostApplication(const Request& request, World& world) {
    const std::int64_t id = std::stoll(request.Captures[0]);
    const std::int64_t self = world.Player.Id();
    AlliancesState& state = world.Alliances;
    const Alliance* alliance = world.Galaxy.FindAlliance(id);
    if (!alliance) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "alliance"}}};
    }
    if (AllianceIdOf(world, self)) {
        throw Refusal{409, {"PLAYER_IN_ALLIANCE"}};
    }
    if (std::ranges::count(state.Applications, self, &AllianceApplication::PlayerId)) {
        throw Refusal{409, {"PLAYER_APPLIED_TO_ALLIANCE"}};
    }
    if (!HouseOf(world, id).IsOpen) {
        throw Refusal{409, {"ALLIANCE_NOT_OPEN_FOR_APPLICATIONS"}};
    }
    if (const Moment end = std::max(state.TurnedDown[{id, self}], state.LeftUntil[self]); end > world.Now()) {
        throw Refusal{409, {"ACTIVE_ALLIANCE_COOLDOWN"}, {{"cooldown", UnixTime(end)}}};
    }
    const std::string text = request.Content().at("text");
    ApplyTo(world, id, self, text);
    world.Player.Record["allianceApplication"] = {
        {"creationDate", UnixTime(world.Now())}, {"text", text}, {"alliance", FaceWithMembers(world, *alliance)}};
    DecideLater(world, state.LastId);
    return {201};
}

Answer DeleteOwnApplication(const Request&, World& world) {
    const auto isOwn = [&](const AllianceApplication& each) { return each.PlayerId == world.Player.Id(); };
    if (std::erase_if(world.Alliances.Applications, isOwn) == 0) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "allianceApplication"}}};
    }
    world.Player.Record.erase("allianceApplication");
    return {204};
}

Answer GetApplications(const Request&, World& world) {
    const OwnAlliance own = RequirePermission(world, "seeApplications");
    std::vector<Json> open;
    for (const AllianceApplication& each : world.Alliances.Applications) {
        if (each.AllianceId != own.Id) {
            continue;
        }
        Json actions = Json::array();
        if (own.Rank.Allows("manageApplications")) {
            actions = {"accept", "reject"};
        }
        if (!each.IsReported) {
            actions.push_back("report");
        }
        open.push_back({{"id", each.Id}, {"player", FaceOf(world, each.PlayerId)}, {"text", AsSent(each.Text)},
            {"creationDate", UnixTime(each.Time)}, {"actions", actions}});
    }
    std::ranges::sort(
        open, std::greater(), [](const Json& each) { return each.at("creationDate").get<Moment::rep>(); });
    return {200, open};
}

Answer PostDecision(const Request& request, World& world) {
    const std::string& action = request.Captures[1];
    const OwnAlliance own = RequirePermission(world, action == "report" ? "seeApplications" : "manageApplications");
    auto& open = world.Alliances.Applications;
    const auto application = std::ranges::find(open, std::stoll(request.Captures[0]), &AllianceApplication::Id);
    if (application == open.end() || application->AllianceId != own.Id) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "allianceApplication"}}};
    }
    const std::int64_t player = application->PlayerId;
    if (action == "report") {
        application->IsReported = true;
    } else if (action == "accept") {
        Accept(world, *application, "");
    } else {
        open.erase(application);
        if (const auto seat = world.Others.find(player); seat != world.Others.end()) {
            seat->second.Player.Record.erase("allianceApplication");
        }
        world.Alliances.TurnedDown[{own.Id, player}] = world.Now() + 24h;
        Tell(world, player, {{"type", "allianceApplicationRejected"}, {"reason", ""}}, FaceOf(own.Named));
    }
    return {204};
}

}  // namespace

std::vector<Endpoint> AllianceApplicationEndpoints() {
    return {
        {"POST", "alliance/{}/applications", PostApplication},
        {"DELETE", "player/me/allianceApplication", DeleteOwnApplication},
        {"GET", "player/me/alliance/applications", GetApplications},
        {"POST", "player/me/alliance/application/{}/{}", PostDecision},
    };
}

}  // namespace zorna::practice
