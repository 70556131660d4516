#include "practice/game/Session.h"

#include "practice/World.h"
#include "practice/endpoints/AppHeaders.h"
#include "practice/endpoints/Refusal.h"
#include "practice/game/Catalogue.h"

namespace zorna::practice {

std::string SessionState::SecurityToken(std::int64_t playerId) const {
    const auto writes = Writes.find(playerId);
    return "security-" + std::to_string(writes == Writes.end() ? 0 : writes->second);
}

std::int64_t SessionState::PlayerOf(const HttpRequest& request) const {
    const auto session = Open.find(request.Header("wm-game-session"));
    return session == Open.end() ? kFirstPlayer : session->second;
}

HeaderMap AdmitToGame(const HttpRequest& request, World& world) {
    RequireAppHeaders(request);
    auto& session = world.Session;
    if (!session.Open.contains(request.Header("wm-game-session"))) {
        throw Refusal{401, {"INVALID_SESSION"}};
    }
    const std::int64_t player = session.PlayerOf(request);
    TakeOver(world, player);
    if (request.Method == "GET") {
        RequireCatalogueForm(request);
        return {};
    }
    if (request.Header("api-security-token") != session.SecurityToken(player)) {
        throw Refusal{403, {"INVALID_API_SECURITY_TOKEN"}};
    }
    RequireCatalogueForm(request);
    session.Writes[player] += session.KeepsTokens ? 0 : 1;
    return {{"api-security-token", session.SecurityToken(player)}};
}

}  // namespace zorna::practice
