#pragma once

namespace zorna::practice {

struct World;

inline constexpr int kPhalanx = 42;

/// Classes of alliances that allow what others cannot.
inline constexpr int kWarriors = 1;
inline constexpr int kTraders = 2;
bool IsInAllianceOf(const World& world, int allianceClass);

}  // namespace zorna::practice
