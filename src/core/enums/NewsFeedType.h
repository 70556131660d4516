/*
 * Defines the feeds into which message types and categories are sorted.
 */
#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

// Fleet is 0, so a zero-initialised value means Fleet; Unknown is 6.
enum class NewsFeedType : std::int32_t { Fleet, Communication, Economy, GameWorld, Game, Favourites, Unknown };
template <>
const EnumTable& TableOf<NewsFeedType>();

}  // namespace zorna
