#include "practice/game/Highscores.h"

#include <algorithm>
#include <cmath>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/Profiles.h"
#include "practice/game/galaxy/Faces.h"

namespace zorna::practice {
namespace {

struct Ranked {
    std::int64_t Id = 0;
    std::int64_t Points = 0;
};
using Ranking = std::vector<Ranked>;

/// How good a player is in a category. Everybody has strengths of his own, and always the same.
std::int64_t StrengthOf(const std::string& category, std::int64_t id) {
    return static_cast<std::int64_t>(std::hash<std::string>()(category + std::to_string(id)) % 100);
}

std::int64_t PointsOf(const Neighbour& player, const std::string& category) {
    const std::int64_t strength = StrengthOf(category, player.Id);
    return category == "total"                   ? player.Score
           : category == "honor"                 ? (strength - 20) * (1 + player.Score / 1000)
           : category.starts_with("achievement") ? strength * 9 + player.Score / 1000
                                                 : player.Score * strength / 200;
}

void Sort(Ranking& ranking) {
    std::ranges::sort(ranking, [](const Ranked& one, const Ranked& other) {
        return std::pair(-one.Points, one.Id) < std::pair(-other.Points, other.Id);
    });
}

Ranking PlayersBy(const World& world, const std::string& category) {
    Ranking ranking;
    for (const Neighbour& player : world.Galaxy.Players) {
        if (player.Type == "player") {
            ranking.push_back({player.Id, PointsOf(player, category)});
        }
    }
    Sort(ranking);
    return ranking;
}

Ranking AlliancesBy(const World& world, const std::string& category) {
    std::map<std::int64_t, std::int64_t> points;
    for (const Neighbour& player : world.Galaxy.Players) {
        points[player.AllianceId] += PointsOf(player, category);
    }
    Ranking ranking;
    for (const Alliance& alliance : world.Galaxy.Alliances) {
        ranking.push_back({alliance.Id, points[alliance.Id]});
    }
    Sort(ranking);
    return ranking;
}

/// The position before. Some players have not moved, and a few are new.
std::int64_t PositionBefore(const Ranked& ranked, std::int64_t position) {
    const std::int64_t moved = ranked.Id * 7 % 23;
    return moved > 20 ? 0 : std::max<std::int64_t>(position + (moved < 8 ? 0 : moved - 14), 1);
}

Json PlayerIn(const World& world, std::int64_t id, const std::string& category) {
    Json player = FaceOf(world, id);
    player["avatar"] = PortraitOf(world, id) + ".png";
    player["avatarAnimated"] = false;
    player["honorScore"] = PointsOf(*world.Galaxy.FindPlayer(id), "honor");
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
        const auto found = std::ranges::find(ranking, std::stoll(request.Parameter(searched)), &Ranked::Id);
        page = found == ranking.end() ? 0 : static_cast<std::size_t>(found - ranking.begin()) / limit;
    } else {
        page = std::max<std::size_t>(std::stoull(request.Parameter("page")), 1) - 1;
    }
    Json results = Json::array();
    for (std::size_t i = page * limit; i < std::min(ranking.size(), (page + 1) * limit); ++i) {
        const auto position = static_cast<std::int64_t>(i + 1);
        results.push_back({{"position", position}, {"points", ranking[i].Points},
            {"previousPosition", PositionBefore(ranking[i], position)}, {"actions", Json::array()}});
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
    return PageOf(request, AlliancesBy(world, request.Captures[0]), "searchAllianceId", [&](std::int64_t id) {
        Json alliance = FaceOf(*world.Galaxy.FindAlliance(id));
        alliance["memberCount"] = std::ranges::count(world.Galaxy.Players, id, &Neighbour::AllianceId);
        Json entry{{"alliance", alliance}};
        // Some entries of alliances name one of their players, too.
        const auto member = std::ranges::find(world.Galaxy.Players, id, &Neighbour::AllianceId);
        if (id % 2 == 1 && member != world.Galaxy.Players.end()) {
            entry["player"] = PlayerIn(world, member->Id, request.Captures[0]);
        }
        return entry;
    });
}

}  // namespace

Json StandingOf(const World& world, std::int64_t allianceId) {
    const Ranking ranking = AlliancesBy(world, "total");
    const auto own = std::ranges::find(ranking, allianceId, &Ranked::Id);
    return {{"position", own - ranking.begin() + 1}, {"points", own != ranking.end() ? own->Points : 0}};
}

std::vector<Endpoint> HighscoreEndpoints() {
    return {
        {"GET", "highscore/player/{}", GetPlayers},
        {"GET", "highscore/alliance/{}", GetAlliances},
    };
}

}  // namespace zorna::practice
