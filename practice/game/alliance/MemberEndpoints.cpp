#include <algorithm>

#include "core/collections/Texts.h"
#include "core/enums/EnumTable.h"
#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/alliance/Permissions.h"
#include "practice/game/galaxy/Faces.h"
#include "practice/game/galaxy/Ground.h"
#include "practice/game/social/Presence.h"

namespace zorna::practice {
namespace {

using namespace std::chrono_literals;

Json ToJson(const AllianceRank& rank) {
    return {{"id", rank.Id}, {"name", rank.Name}, {"permissions", rank.Permissions},
        {"flags", rank.Flag.empty() ? Json::array() : Json::array({rank.Flag})}};
}

Json ActivityOf(const World& world, std::int64_t playerId) {
    const auto away = AwayFor(world, playerId);
    return {
        {"status", away == 0min ? "online" : "offline"}, {"idleTime", {{"value", away.count()}, {"unit", "minutes"}}}};
}

Json ToJson(World& world, const OwnAlliance& own, std::int64_t member) {
    const AllianceRank& rank = own.House.Of(member);
    const bool isOther = member != world.Player.Id();
    const bool isBelow = isOther && rank.Flag != "Founder";
    Json actions = Json::array();
    if (isBelow && own.Rank.Allows("manageAlliance")) {
        actions.push_back("ChangeRank");
    }
    if (isBelow && own.Rank.Allows("kickMember")) {
        actions.push_back("KickMember");
    }
    if (isOther) {
        actions.push_back("Message");
    }
    const Json face = FaceOf(world, member);
    const auto joined = own.House.Joined.find(member);
    Json record{{"player", face}, {"rankId", rank.Id}, {"actions", actions},
        {"timeJoined", UnixTime(joined == own.House.Joined.end() ? own.House.Founded : joined->second)},
        {"highscore",
            {{"position", face.at("highscore").at("position")}, {"points", face.at("highscore").at("score")}}}};
    if (const auto home = HomeOf(world, member)) {
        record["spaceObject"] = FaceOf(world, *home);
    }
    if (own.Rank.Allows("seeMemberOnlineStatus")) {
        record["activity"] = ActivityOf(world, member);
    }
    return record;
}

Answer GetMembers(const Request&, World& world) {
    const OwnAlliance own = RequirePermission(world, "seeMemberList");
    Json members = Json::array();
    for (const std::int64_t member : MembersOf(world, own.Id)) {
        members.push_back(ToJson(world, own, member));
    }
    return {200, members};
}

std::int64_t MemberOf(const Request& request, const World& world, const OwnAlliance& own) {
    const std::int64_t member = std::stoll(request.Captures[0]);
    if (AllianceIdOf(world, member) != own.Id) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "allianceMember"}}};
    }
    return member;
}

Answer PostKick(const Request& request, World& world) {
    const OwnAlliance own = RequirePermission(world, "kickMember");
    const std::int64_t member = MemberOf(request, world, own);
    if (member == world.Player.Id()) {
        throw Refusal{409, {"SELF_KICK_NOT_POSSIBLE"}};
    }
    if (own.House.Of(member).Flag == "Founder") {
        throw Refusal{409, {"ALLIANCE_FOUNDER_NOT_KICKABLE"}};
    }
    MoveTo(world, member, 0);
    Tell(world, member, {{"type", "allianceMembershipFinished"}, {"player", FaceOf(world, world.Player.Id())}},
        FaceOf(own.Named));
    return {204};
}

Answer PatchMemberRank(const Request& request, World& world) {
    const OwnAlliance own = RequirePermission(world, "manageAlliance");
    const std::int64_t member = MemberOf(request, world, own);
    const AllianceRank& wanted = own.House.Rank(request.Content().at("id"));
    if (own.House.Of(member).Flag == "Founder") {
        throw Refusal{409, {"ALLIANCE_RANK_OF_FOUNDER_NOT_CHANGEABLE"}};
    }
    if (wanted.Flag == "Founder") {
        throw Refusal{409, {"FOUNDER_ALLIANCE_RANK_NOT_ASSIGNABLE"}};
    }
    own.House.RankOf[member] = wanted.Id;
    return {204};
}

Answer GetOwnRank(const Request&, World& world) { return {200, ToJson(RequireAlliance(world).Rank)}; }

Answer GetRanks(const Request&, World& world) {
    Json ranks = Json::array();
    for (const AllianceRank& rank : RequireAlliance(world).House.Ranks) {
        ranks.push_back(ToJson(rank));
    }
    return {200, ranks};
}

/// The name of a rank as it is stored, with one blank between two words.
std::string RankName(const Json& wanted) {
    return ReplaceAll(wanted.at("name").get<std::string>(), std::array{Replacement("  ", " ")});
}

Answer PostRank(const Request& request, World& world) {
    const OwnAlliance own = RequirePermission(world, "manageAlliance");
    // The rank of newcomers stays the last one.
    own.House.Ranks.insert(own.House.Ranks.end() - 1, {++world.Alliances.LastId, RankName(request.Content())});
    return {201};
}

Answer PatchRank(const Request& request, World& world) {
    const OwnAlliance own = RequirePermission(world, "manageAlliance");
    AllianceRank& rank = own.House.Rank(std::stoll(request.Captures[0]));
    const Json wanted = request.Content();
    if (wanted.contains("name")) {
        rank.Name = RankName(wanted);
    }
    if (rank.Flag.empty()) {
        rank.Permissions = wanted.value("permissions", rank.Permissions);
    }
    return {204};
}

Answer DeleteRank(const Request& request, World& world) {
    const OwnAlliance own = RequirePermission(world, "manageAlliance");
    const AllianceRank rank = own.House.Rank(std::stoll(request.Captures[0]));
    if (!rank.Flag.empty()) {
        throw Refusal{409, {rank.Flag == "Founder" ? "FOUNDER_RANK_NOT_DELETABLE" : "NEWCOMER_RANK_NOT_DELETABLE"}};
    }
    std::erase_if(own.House.Ranks, [&](const AllianceRank& each) { return each.Id == rank.Id; });
    return {204};
}

}  // namespace

std::vector<Endpoint> AllianceMemberEndpoints() {
    return {
        {"GET", "player/me/alliance/members", GetMembers},
        {"POST", "player/me/alliance/member/{}/kick", PostKick},
        {"PATCH", "player/me/alliance/member/{}/rank", PatchMemberRank},
        {"GET", "player/me/allianceRank", GetOwnRank},
        {"GET", "player/me/alliance/ranks", GetRanks},
        {"POST", "player/me/alliance/ranks", PostRank},
        {"PATCH", "player/me/alliance/rank/{}", PatchRank},
        {"DELETE", "player/me/alliance/rank/{}", DeleteRank},
    };
}

}  // namespace zorna::practice
