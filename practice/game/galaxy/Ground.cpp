#include "practice/game/galaxy/Ground.h"

#include <algorithm>
#include <cmath>

#include "practice/World.h"
#include "practice/game/planets/Yields.h"

namespace zorna::practice {

namespace {

Ground GroundOf(const Seat& seat, Planet& planet) {
    return {planet.Id, seat.Player.Id(), planet.Record.at("name"), planet.Record.at("imageInformation"), planet.Has,
        planet.Stock,
        {{"achievementSkin", planet.Record.value("achievementSkin", Json())},
            {"isSkinAnimated", planet.Record.at("isSkinAnimated")}}};
}

/// Adds what the mines of a planet have yielded, and takes away what they had not yet when somebody looks at the past.
/// Most of it is spent as it comes.
void Mine(Site& site, Moment now) {
    constexpr double kKept = 0.05;
    const auto hours = std::chrono::floor<std::chrono::hours>(now - site.Counted);
    site.Counted += hours;
    for (const Yield& yield : Productions()) {
        const auto mine = site.Has.find(yield.Technology);
        const auto stock = site.Stock.find(yield.Resource);
        if (mine != site.Has.end() && stock != site.Stock.end()) {
            const double mined = std::floor(kKept * yield.At(mine->second)) * static_cast<double>(hours.count());
            stock->second = std::max(stock->second + mined, 0.0);
        }
    }
}

}  // namespace

std::optional<Ground> GroundAt(World& world, const Spot& spot) {
    if (Planet* own = world.Planets.FindAt(spot)) {
        return GroundOf(world, *own);
    }
    for (auto& [id, seat] : world.Others) {
        if (Planet* planet = seat.Planets.FindAt(spot)) {
            return GroundOf(seat, *planet);
        }
    }
    const auto found = world.Galaxy.Sites.find(spot);
    if (found == world.Galaxy.Sites.end()) {
        return {};
    }
    Site& site = found->second;
    Mine(site, world.Now());
    return Ground{site.Id, site.OwnerId, site.Name, site.Look, site.Has, site.Stock};
}

const Neighbour* OwnerAt(const World& world, const Spot& spot) {
    if (const auto site = world.Galaxy.Sites.find(spot); site != world.Galaxy.Sites.end()) {
        return world.Galaxy.FindPlayer(site->second.OwnerId);
    }
    for (const auto& [id, seat] : world.Others) {
        if (std::ranges::count(seat.Planets.All, spot, &Planet::Where)) {
            return world.Galaxy.FindPlayer(id);
        }
    }
    return nullptr;
}

std::optional<Spot> HomeOf(const World& world, std::int64_t playerId) {
    if (const Seat* seat = world.FindSeat(playerId)) {
        return seat->Planets.All.front().Where();
    }
    const auto home = std::ranges::find_if(world.Galaxy.Sites,
        [&](const auto& each) { return each.second.OwnerId == playerId && each.first.Type == "planet"; });
    return home == world.Galaxy.Sites.end() ? std::nullopt : std::optional(home->first);
}

std::string NameOf(const World& world, std::int64_t playerId) {
    const Seat* seat = world.FindSeat(playerId);
    const Neighbour* neighbour = world.Galaxy.FindPlayer(playerId);
    return seat ? seat->Player.Name() : neighbour ? neighbour->Name : std::string();
}

bool IsFriend(const World& world, const Neighbour& neighbour) {
    const Json& alliance = world.Player.Record.at("alliance");
    if (world.Social.AreBuddies(world.Player.Id(), neighbour.Id)) {
        return true;
    }
    return neighbour.AllianceId && alliance.is_object() && alliance.at("id") == neighbour.AllianceId;
}

}  // namespace zorna::practice
