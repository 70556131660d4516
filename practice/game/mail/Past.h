#pragma once

#include "practice/game/Mail.h"

namespace zorna::practice {

/// Some hundred letters of the last months, from a world that has lived them.
std::vector<Letter> PastLetters();

}  // namespace zorna::practice
