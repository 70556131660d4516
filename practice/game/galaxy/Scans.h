#pragma once

namespace zorna::practice {

struct World;

/// Classes of alliances that allow what others cannot.
inline constexpr int kWarriors = 1;
inline constexpr int kTraders = 2;
bool IsInAllianceOf(const World& world, int allianceClass);

}  // namespace zorna::practice
