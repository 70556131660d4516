#pragma once

#include "practice/http/Message.h"

namespace zorna::practice {

/// Refuses a request that lacks one of the headers which the app sends with every request to the lobby and the game.
void RequireAppHeaders(const HttpRequest& request);

}  // namespace zorna::practice
