#pragma once

#include <chrono>

#include "practice/endpoints/Answer.h"

namespace zorna::practice {

struct FleetState {
    /// Every way of every fleet, as it travels.
    Json Operations = Json::array();

    /// A fleet sets out for one of the player's planets; `side` is "friendly" or "hostile".
    void Send(std::int64_t targetPlanetId, const char* side, std::chrono::seconds flight = std::chrono::minutes(20));
};

}  // namespace zorna::practice
