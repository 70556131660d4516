#pragma once

#include <string>
#include <string_view>

#include "core/values/Color.h"

/// The colours that the game's texts and states are shown in.
namespace zorna::GameColor {

inline constexpr Color BLUE_LIGHT{0.65, 0.72, 0.79};
inline constexpr Color GREEN_EXIT_LIGHT{0.6, 0.8, 0};
inline constexpr Color GREEN_VIRIC{0.6, 0.8, 0};
inline constexpr Color YELLOW_DARK{0.82, 0.61, 0};
inline constexpr Color RED_DARK{0.83, 0.21, 0.2};
inline constexpr Color WHITE{1, 1, 1};
inline constexpr Color BLACK{0, 0, 0};

/// Six upper-case digits without the alpha channel: "FF0000".
std::string ToColorCode(const Color& color);
/// The colour code behind a "#".
std::string ToHexString(const Color& color);
/// Reads three, four, six or eight digits, with or without "#" before them. Any other text gives white.
Color FromHexString(std::string_view text);

/// A text in a colour of the theme, by the name that it has there: "good".
std::string InThemeColor(std::string_view name, std::string_view text);
std::string ToColorTagStringWithValue(std::string_view colorCode, std::string_view value);

}  // namespace zorna::GameColor
