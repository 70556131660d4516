#pragma once

namespace zorna::practice {

struct World;

/// The class of alliances that can look at whole systems.
inline constexpr int kWarriors = 1;
bool IsInAllianceOf(const World& world, int allianceClass);

}  // namespace zorna::practice
