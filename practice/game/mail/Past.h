#pragma once

#include "practice/game/Mail.h"
#include "practice/game/galaxy/Place.h"
#include "practice/game/planets/Amounts.h"

namespace zorna::practice {

/// Some hundred letters of the last months, from a world that has lived them.
std::vector<Letter> PastLetters();

/// What the fights in these letters have left behind in space.
const std::map<Place, Amounts>& PastDebris();

}  // namespace zorna::practice
