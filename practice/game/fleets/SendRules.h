#pragma once

#include "practice/game/fleets/Voyages.h"

namespace zorna::practice {

/// Throws why a voyage is forbidden, the weightiest reason first.
void RequirePossible(const Voyage& voyage);

/// The level of astrophysics that a colony at this place needs. Those near the star and far from it need more.
std::int64_t AstrophysicsToSettle(const Place& place);

/// The missions for which target and ships are right; whether they can be paid is another question.
std::vector<int> MissionsFor(const Voyage& voyage);

/// Throws what is wrong with a target for any mission.
void RequireTarget(const Voyage& voyage);

bool IsBashingLimitReached(const World& world, const Spot& spot);

}  // namespace zorna::practice
