#pragma once

#include "practice/endpoints/Endpoint.h"

namespace zorna::practice {

/// All endpoints of the game server.
std::vector<Endpoint> GameEndpoints();

/// Each feature's own, defined in the file of the feature.
std::vector<Endpoint> SystemEndpoints();
std::vector<Endpoint> PlayerEndpoints();

}  // namespace zorna::practice
