#pragma once

#include "practice/game/fleets/Voyages.h"

namespace zorna::practice {

/// Throws what forbids a voyage, the weightiest first.
void RequirePossible(const Voyage& voyage);

/// Planets near the star and far from it are for those who know more.
std::int64_t AstrophysicsToSettle(const Place& place);

/// Missions for which the target and the ships are right; whether they can be paid is another question.
std::vector<int> MissionsFor(const Voyage& voyage);

/// Throws what is wrong with a target whatever the mission.
void RequireTarget(const Voyage& voyage);

bool IsBashingLimitReached(const World& world, const Spot& spot);

}  // namespace zorna::practice
