#include <algorithm>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/Standings.h"
#include "practice/game/galaxy/Faces.h"

namespace zorna::practice {
namespace {

Json PlayerIn(const World& world, std::int64_t id, const std::string& category) {
    Json player = FaceOf(world, id);
    const Seat* seat = world.FindSeat(id);
    const bool isAnimated = seat && seat->Profile.Saved.is_object() && seat->Profile.Saved.value("isAnimated", false);
    player["avatar"] = PortraitOf(world, id) + (isAnimated ? ".webm" : ".png");
    player["avatarAnimated"] = isAnimated;
    player["honorScore"] = PointsOf(world, id, "honor");
    if (category.starts_with("achievement")) {
        player.erase("honorScore");
    }
    return player;
}

/// The page that a request asks for, or the one with the player or alliance that it searches.
Answer PageOf(const Request& request, const Ranking& ranking, const char* searched,
    const std::function<Json(std::int64_t id)>& show) {
    const auto limit = static_cast<std::size_t>(std::stoull(request.Parameter("limit")));
    std::size_t page = 0;
    if (request.Parameters.contains(searched)) {
        const auto found = std::ranges::find(ranking, std::stoll(request.Parameter(searched)), &Standing::Id);
        page = found == ranking.end() ? 0 : static_cast<std::size_t>(found - ranking.begin()) / limit;
    } else {
        page = std::max<std::size_t>(std::stoull(request.Parameter("page")), 1) - 1;
    }
    Json results = Json::array();
    for (std::size_t i = page * limit; i < std::min(ranking.size(), (page + 1) * limit); ++i) {
        results.push_back(ToJson(ranking[i]));
        results.back().update({{"previousPosition", ranking[i].RankBefore}, {"actions", Json::array()}});
        results.back().update(show(ranking[i].Id));
    }
    return {200,
        {{"pages", {{"current", page + 1}, {"total", (ranking.size() + limit - 1) / limit}}}, {"results", results}}};
}

Answer GetPlayers(const Request& request, World& world) {
    const std::string& category = request.Captures[0];
    return PageOf(request, PlayersBy(world, category), "searchPlayerId", [&](std::int64_t id) {
        Json actions = Json::array();
        for (const Json& action : ActionsOn(world, id)) {
            actions.push_back({{"type", action}});
        }
        return Json{{"player", PlayerIn(world, id, category)}, {"actions", actions}};
    });
}

Answer GetAlliances(const Request& request, World& world) {
    return PageOf(request, AlliancesBy(world, request.Captures[0]), "searchAllianceId",
        [&](std::int64_t id) { return Json{{"alliance", FaceWithMembers(world, *world.Galaxy.FindAlliance(id))}}; });
}

}  // namespace

std::vector<Endpoint> HighscoreEndpoints() {
    return {
        {"GET", "highscore/player/{}", GetPlayers},
        {"GET", "highscore/alliance/{}", GetAlliances},
    };
}

}  // namespace zorna::practice
