#pragma once

#include "practice/endpoints/Answer.h"

namespace zorna::practice {

struct Planet;
struct Seat;
struct Technology;

/// What a level of a lifeform's technology gives, in percent.
std::int64_t GiftAt(const Technology& technology, std::int64_t level);

/// How many times the usual something is with all that the people of a planet have built and learned. Gifts go by their
/// names in the level tables, such as "buildTimeReduction", or "resourceBonus" with {{"resource", "metal"}}.
double GiftsOf(const Seat& seat, const Planet& planet, const std::string& gift, const Json& of = Json::object());

}  // namespace zorna::practice
