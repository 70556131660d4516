#pragma once

#include <cstdint>

namespace zorna {

/// How far a task or a tier of an achievement has come.
struct Progress {
    enum class Units { None = 0, TimeSeconds = 1 };

    std::int64_t Current = 0;
    std::int64_t Total = 0;
    Units Unit = Units::None;

    /// The progress from 0 to 1; infinite or not a number when there is no total.
    float Percentage() const { return static_cast<float>(Current) / static_cast<float>(Total); }
    bool operator==(const Progress&) const = default;
};

}  // namespace zorna
