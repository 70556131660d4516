#pragma once

#include <chrono>
#include <cstdint>

namespace zorna::practice {

struct World;

/// How long somebody has been away; zero while he is online.
std::chrono::minutes AwayFor(const World& world, std::int64_t playerId);

}  // namespace zorna::practice
