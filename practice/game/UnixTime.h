#pragma once

#include <chrono>
#include <cstdint>

namespace zorna::practice {

/// A moment as the game server writes it: whole seconds since 1970.
inline std::int64_t UnixTimeIn(std::chrono::seconds fromNow) {
    using std::chrono::system_clock;
    return std::chrono::floor<std::chrono::seconds>(system_clock::now() + fromNow).time_since_epoch().count();
}

}  // namespace zorna::practice
