#include "practice/game/social/Presence.h"

#include <algorithm>

#include "practice/World.h"
#include "practice/game/galaxy/Ground.h"

namespace zorna::practice {

using namespace std::chrono_literals;

std::chrono::minutes AwayFor(const World& world, std::int64_t playerId) {
    const auto isHis = [&](const auto& session) { return session.second == playerId; };
    if (std::ranges::any_of(world.Session.Open, isHis)) {
        return 0min;
    }
    const Neighbour* player = world.Galaxy.FindPlayer(playerId);
    if (!player || player->Is("long-inactive")) {
        return 24h * (35 + playerId / 3 % 60);
    }
    for (const char* absence : {"inactive", "vacation", "banned", "deleted"}) {
        if (player->Is(absence)) {
            return 24h * (7 + playerId / 3 % 20);
        }
    }
    // Everybody else keeps his own hours: one of three.
    const std::chrono::minutes today((UnixTime(world.Now()) / 60 + playerId * 37) % 180);
    const std::chrono::minutes away = std::max(today - 60min, 0min);
    // Whoever writes, answers or sends a fleet is there at that moment.
    const auto seen = world.Social.LastSeen.find(playerId);
    return seen == world.Social.LastSeen.end()
               ? away
               : std::min(away, std::chrono::floor<std::chrono::minutes>(world.Now() - seen->second));
}

std::chrono::minutes IdleAt(const World& world, const Spot& spot, std::int64_t owner) {
    const std::chrono::minutes away = AwayFor(world, owner);
    if (HomeOf(world, owner) == spot) {
        return away;
    }
    // He looks at each of his other planets once in the hour that he is there.
    const std::int64_t left = UnixTime(world.Now()) / 60 - away.count();
    const std::int64_t look = (spot.At.System * 31 + spot.At.Position * 17) % 60;
    return away + std::chrono::minutes((left + owner * 37 + 180 - look) % 180);
}

}  // namespace zorna::practice
