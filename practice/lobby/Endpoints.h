#pragma once

#include "practice/endpoints/Endpoint.h"

namespace zorna::practice {

/// All endpoints of the lobby.
std::vector<Endpoint> LobbyEndpoints();

/// Signing in and out, passwords; then what a signed-in user has.
std::vector<Endpoint> SignInEndpoints();
std::vector<Endpoint> LobbyUserEndpoints();

/// Beside the pictures of the game.
Answer GetPromotionPicture(const Request& request, World& world);

/// The user whose session the request brings; refuses one without.
struct LobbyUser& UserOf(const Request& request, World& world);

}  // namespace zorna::practice
