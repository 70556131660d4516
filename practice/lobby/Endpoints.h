#pragma once

#include "practice/endpoints/Endpoint.h"

namespace zorna::practice {

/// All endpoints of the lobby.
std::vector<Endpoint> LobbyEndpoints();

/// Signing in and out, passwords; then what a signed-in user has.
std::vector<Endpoint> SignInEndpoints();
std::vector<Endpoint> LobbyUserEndpoints();

/// Serves the lobby's own pictures; those of the game have an endpoint beside this.
Answer GetPromotionPicture(const Request& request, World& world);

struct LobbyState;
struct LobbyUser;

/// The user whose session the request brings; refuses one without.
LobbyUser& UserOf(const Request& request, World& world);
/// Refuses a request without the code that the user's authenticator app shows, if he has one.
void CheckSecondFactor(const Request& request, const LobbyUser& user, const LobbyState& lobby);
/// Greets a user who has just given his address.
void Welcome(const LobbyUser& user, const LobbyState& lobby);

}  // namespace zorna::practice
