#include "practice/game/Session.h"

#include "practice/World.h"
#include "practice/endpoints/AppHeaders.h"
#include "practice/endpoints/Refusal.h"
#include "practice/game/Catalogue.h"

namespace zorna::practice {

HeaderMap AdmitToGame(const HttpRequest& request, World& world) {
    RequireAppHeaders(request);
    auto& session = world.Session;
    if (!session.Open.contains(request.Header("wm-game-session"))) {
        throw Refusal{401, {"INVALID_SESSION"}};
    }
    if (request.Method == "GET") {
        RequireCatalogueForm(request);
        return {};
    }
    if (request.Header("api-security-token") != session.SecurityToken()) {
        throw Refusal{403, {"INVALID_API_SECURITY_TOKEN"}};
    }
    RequireCatalogueForm(request);
    ++session.Writes;
    return {{"api-security-token", session.SecurityToken()}};
}

}  // namespace zorna::practice
