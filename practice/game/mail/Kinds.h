#pragma once

#include <string>

namespace zorna::practice {

inline constexpr int kGeneralNews = 4;
inline constexpr int kUniverseNews = 5;
inline constexpr int kFavourites = 6;
inline constexpr int kTrash = 25;

/// The category of a message of this type.
int CategoryOf(const std::string& type);

/// The category of a shared message for those who get it; 0 when it cannot be shared.
int SharedCategoryOf(const std::string& type);

}  // namespace zorna::practice
