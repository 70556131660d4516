#pragma once

#include <chrono>
#include <cstdint>

namespace zorna::practice {

/// The game's time counts in seconds.
using Moment = std::chrono::sys_seconds;

/// A moment as the game server writes it: whole seconds since 1970.
inline std::int64_t UnixTime(Moment moment) { return moment.time_since_epoch().count(); }

inline Moment DeviceTime() { return std::chrono::floor<std::chrono::seconds>(std::chrono::system_clock::now()); }

/// When this program began to tell of the past: what is told in two places happened at the same second.
inline Moment FirstMoment() {
    static const Moment first = DeviceTime();
    return first;
}

inline std::int64_t UnixTimeIn(std::chrono::seconds fromNow) { return UnixTime(DeviceTime() + fromNow); }

}  // namespace zorna::practice
