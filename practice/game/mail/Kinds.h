#pragma once

#include <string>

#include "practice/endpoints/Answer.h"

namespace zorna::practice {

inline constexpr int kFavourites = 6;
inline constexpr int kTrash = 25;

/// The category of a message of this type.
int CategoryOf(const std::string& type);

/// The category of a shared message for those who get it; 0 when it cannot be shared.
int SharedCategoryOf(const std::string& type);

/// One message body of each type that no event of today brings, in the order of the types.
const std::vector<Json>& OldNews();

}  // namespace zorna::practice
