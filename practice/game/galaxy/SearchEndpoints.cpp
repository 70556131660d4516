#include <fmt/format.h>

#include <algorithm>
#include <functional>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/Standings.h"
#include "practice/game/galaxy/Faces.h"
#include "practice/game/galaxy/Ground.h"

namespace zorna::practice {
namespace {

std::string Lower(std::string text) {
    std::ranges::transform(text, text.begin(), [](unsigned char letter) { return std::tolower(letter); });
    return text;
}

/// The part of a list that a request asks for.
class Wanted {
public:
    explicit Wanted(const Request& request)
        : m_term(Lower(request.Parameter("search")))
        , m_limit(std::stoull(request.Parameter("limit")))
        , m_skipped((std::stoull(request.Parameter("page")) - 1) * m_limit) {}

    bool Fits(const std::string& name) const { return Lower(name).find(m_term) != std::string::npos; }
    template <class T>
    Json PageOf(const std::vector<T>& all, const std::function<Json(const T&)>& show) const {
        Json page = Json::array();
        for (std::size_t i = m_skipped; i < all.size() && page.size() < m_limit; ++i) {
            page.push_back(show(all[i]));
        }
        return page;
    }
    Json Pages(std::size_t all) const {
        return {
            {"current", m_skipped / m_limit + 1}, {"total", std::max<std::size_t>((all + m_limit - 1) / m_limit, 1)}};
    }

private:
    std::string m_term;
    std::size_t m_limit;
    std::size_t m_skipped;
};

Answer GetPlayers(const Request& request, World& world) {
    const Wanted wanted(request);
    std::vector<std::int64_t> found;
    for (const Neighbour& player : world.Galaxy.Players) {
        if (player.Type == "player" && wanted.Fits(NameOf(world, player.Id))) {
            found.push_back(player.Id);
        }
    }
    return {200, wanted.PageOf<std::int64_t>(found, [&](std::int64_t id) {
                Json player{{"player", FaceOf(world, id)}, {"actions", ActionsOn(world, id)}};
                if (const auto home = HomeOf(world, id)) {
                    player["spaceObject"] = FaceOf(world, *home);
                }
                return player;
            })};
}

Answer GetAlliances(const Request& request, World& world) {
    const Wanted wanted(request);
    std::vector<Alliance> found;
    std::ranges::copy_if(world.Galaxy.Alliances, std::back_inserter(found),
        [&](const Alliance& each) { return wanted.Fits(each.Name) || wanted.Fits(each.Tag); });
    const Ranking ranking = AlliancesBy(world, "total");
    return {200,
        {{"pages", wanted.Pages(found.size())},
            {"results", wanted.PageOf<Alliance>(found, [&](const auto& each) {
                 Json alliance = FaceWithMembers(world, each);
                 alliance.update({{"highscore", ToJson(StandingIn(ranking, each.Id))}, {"actions", {"apply"}}});
                 return alliance;
             })}}};
}

Answer GetSpaceObjects(const Request& request, World& world) {
    const Wanted wanted(request);
    std::vector<Spot> found;
    const auto consider = [&](const Spot& spot, const std::string& name) {
        const auto& [galaxy, system, position] = spot.At;
        if (wanted.Fits(name) || wanted.Fits(fmt::format("{}:{}:{}", galaxy, system, position))) {
            found.push_back(spot);
        }
    };
    const auto considerAll = [&](const Seat& seat) {
        for (const Planet& planet : seat.Planets.All) {
            consider(planet.Where(), planet.Record.at("name"));
        }
    };
    considerAll(world);
    for (const auto& [id, seat] : world.Others) {
        considerAll(seat);
    }
    for (const auto& [spot, site] : world.Galaxy.Sites) {
        consider(spot, site.Name);
    }
    return {200, wanted.PageOf<Spot>(found, [&](const Spot& spot) {
                const std::int64_t owner = GroundAt(world, spot)->OwnerId;
                Json place{{"spaceObject", FaceOf(world, spot)}, {"actions", ActionsOn(world, owner)}};
                place["spaceObject"]["owner"] = FaceOf(world, owner);
                return place;
            })};
}

}  // namespace

std::vector<Endpoint> SearchEndpoints() {
    return {
        {"GET", "player", GetPlayers},
        {"GET", "alliances", GetAlliances},
        {"GET", "spaceObject", GetSpaceObjects},
    };
}

}  // namespace zorna::practice
