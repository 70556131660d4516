#include <algorithm>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/Highscores.h"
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
    Json PageOf(const Json& all) const {
        Json page = Json::array();
        for (std::size_t i = m_skipped; i < all.size() && page.size() < m_limit; ++i) {
            page.push_back(all[i]);
        }
        return page;
    }
    Json Pages(const Json& all) const {
        return {{"current", m_skipped / m_limit + 1},
            {"total", std::max<std::size_t>((all.size() + m_limit - 1) / m_limit, 1)}};
    }

private:
    std::string m_term;
    std::size_t m_limit;
    std::size_t m_skipped;
};

Answer GetPlayers(const Request& request, World& world) {
    const Wanted wanted(request);
    Json found = Json::array();
    for (const Neighbour& player : world.Galaxy.Players) {
        if (player.Type != "player" || player.Id == world.Player.Id() || !wanted.Fits(NameOf(world, player.Id))) {
            continue;
        }
        found.push_back({{"player", FaceOf(world, player.Id)}, {"actions", ActionsOn(world, player.Id)}});
        if (const auto home = HomeOf(world, player.Id)) {
            found.back()["spaceObject"] = FaceOf(world, *home);
        }
    }
    return {200, wanted.PageOf(found)};
}

Answer GetAlliances(const Request& request, World& world) {
    const Wanted wanted(request);
    Json found = Json::array();
    for (const Alliance& alliance : world.Galaxy.Alliances) {
        if (wanted.Fits(alliance.Name) || wanted.Fits(alliance.Tag)) {
            found.push_back(FaceOf(alliance));
            found.back().update(
                {{"memberCount", std::ranges::count(world.Galaxy.Players, alliance.Id, &Neighbour::AllianceId)},
                    {"highscore", StandingOf(world, alliance.Id)}, {"actions", {"apply"}}});
        }
    }
    return {200, {{"pages", wanted.Pages(found)}, {"results", wanted.PageOf(found)}}};
}

Answer GetSpaceObjects(const Request& request, World& world) {
    const Wanted wanted(request);
    Json found = Json::array();
    for (const auto& [spot, site] : world.Galaxy.Sites) {
        if (wanted.Fits(site.Name)) {
            found.push_back({{"spaceObject", FaceOf(site)}, {"actions", ActionsOn(world, site.OwnerId)}});
            found.back()["spaceObject"]["owner"] = FaceOf(world, site.OwnerId);
        }
    }
    return {200, wanted.PageOf(found)};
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
