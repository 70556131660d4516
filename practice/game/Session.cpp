#include "practice/game/Session.h"

#include "practice/World.h"
#include "practice/endpoints/AppHeaders.h"
#include "practice/endpoints/Refusal.h"

namespace zorna::practice {

HeaderMap AdmitToGame(const HttpRequest& request, World& world) {
    RequireAppHeaders(request);
    auto& session = world.Session;
    if (!session.Open.contains(request.Header("wm-game-session"))) {
        throw Refusal{401, {"INVALID_SESSION"}};
    }
    if (request.Method == "GET") {
        return {};
    }
    if (request.Header("api-security-token") != session.SecurityToken()) {
        throw Refusal{403, {"INVALID_API_SECURITY_TOKEN"}};
    }
    ++session.Writes;
    return {{"api-security-token", session.SecurityToken()}};
}

}  // namespace zorna::practice
