/*
 * Hands out the security token and the version data, and keeps the feedback that players send in
 * the world's state.
 */
#include "practice/game/System.h"

#include "practice/World.h"
#include "practice/game/Endpoints.h"

namespace zorna::practice {

// Gives PostFeedback its conversion from JSON. It must stand in the namespace of Feedback to be
// found. A body that lacks one of these fields makes the conversion throw, and nothing is stored.
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE(Feedback, text, type, platform, phone, appVersion, installationId)

namespace {

Answer GetToken(const Request&, World& world) {
    return {200, {{"token", world.Session.SecurityToken(world.Player.Id())}}};
}

Answer GetVersion(const Request& request, World& world) {
    request.Parameter("locale");
    const auto& system = world.System;
    return {200,
        {{"version", system.Version}, {"staticDataHash", system.StaticDataHash}, {"attackBlock", system.AttackBlock}}};
}

Answer PostFeedback(const Request& request, World& world) {
    world.System.Feedbacks.push_back(request.Content());
    return {204};
}

}  // namespace

std::vector<Endpoint> SystemEndpoints() {
    return {
        {"GET", "token", GetToken},
        {"GET", "version", GetVersion},
        {"POST", "feedback", PostFeedback},
    };
}

}  // namespace zorna::practice
