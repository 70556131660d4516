#include "practice/game/Player.h"

#include "practice/World.h"
#include "practice/game/Endpoints.h"

namespace zorna::practice {

NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE(PlayerState, id, name, language)

namespace {

Answer GetPlayer(const Request&, World& world) { return {200, world.Player}; }

Answer PatchPlayer(const Request& request, World& world) {
    request.Content().at("name").get_to(world.Player.name);
    return {204};
}

}  // namespace

std::vector<Endpoint> PlayerEndpoints() {
    return {
        {"GET", "player/me", GetPlayer},
        {"PATCH", "player/me", PatchPlayer},
    };
}

}  // namespace zorna::practice
