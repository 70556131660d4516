#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "core/values/Color.h"

/// The colours that the game's texts and states are shown in.
namespace zorna::GameColor {

inline constexpr Color BLACK_BRIGHT{0.11, 0.15, 0.18};
inline constexpr Color BLUE_LIGHT{0.65, 0.72, 0.79};
inline constexpr Color BLUE_LIGHT_DARKER{0.31, 0.45, 0.54};
inline constexpr Color BLUE_PLATONIC{0.522, 0.776, 1};
inline constexpr Color BLUE_FANTASY_CONSOLE_SKY{0.176, 0.65, 1};
inline constexpr Color BLUE_RUIN{0.016, 0.427, 0.847};
inline constexpr Color BLUE_CATALINA{0.172, 0.258, 0.38};
inline constexpr Color DEEP_SKY_BLUE{0, 0.78, 1};
inline constexpr Color CYAN{0, 1, 1};
inline constexpr Color CYAN_DARK{0.098, 0.133, 0.172};
inline constexpr Color CYAN_VERY_DARK{0.066, 0.086, 0.105};
inline constexpr Color GREEN{0, 1, 0};
inline constexpr Color GREEN_EXIT_LIGHT{0.6, 0.8, 0};
inline constexpr Color GREEN_VIRIC{0.6, 0.8, 0};
inline constexpr Color GREEN_WAYSTONE{0.6, 0.8, 0};
inline constexpr Color GREY{0.62, 0.62, 0.62};
inline constexpr Color GREY_LIGHT{0.733, 0.733, 0.733};
inline constexpr Color GREY_DOVE{0.431, 0.431, 0.431};
inline constexpr Color PORPOISE{0.85, 0.85, 0.847};
inline constexpr Color FIFTIETH_SHADE_OF_GREY{0.309, 0.309, 0.309};
inline constexpr Color ORANGE{0.99, 0.74, 0.25};
inline constexpr Color ORANGE_DARK{0.94, 0.58, 0.24};
inline constexpr Color ORANGE_GRILLED_CHEESE{1, 0.78, 0.364};
inline constexpr Color YELLOW_LASER_LEMON{1, 1, 0.4};
inline constexpr Color YELLOW_DARK{0.82, 0.61, 0};
inline constexpr Color RED{1, 0, 0};
inline constexpr Color RED_BLOODMYST_ISLE{0.95, 0.11, 0.12};
inline constexpr Color RED_DARK{0.83, 0.21, 0.2};
inline constexpr Color RED_FREE_SPEECH{0.753, 0, 0};
inline constexpr Color PINK_OVERFLOW{1, 0.2, 1};
inline constexpr Color WHITE{1, 1, 1};
inline constexpr Color BLACK{0, 0, 0};
inline constexpr Color TRANSPARENT{1, 1, 1, 0};
inline constexpr Color LIST_ELEMENT_ODD{0.0784, 0.0941, 0.1137};
inline constexpr Color LIST_ELEMENT_EVEN{0.1127, 0.1339, 0.1603};
inline constexpr Color LIST_ELEMENT_ME{0.1348, 0.2711, 0.283};
inline constexpr Color SELECTION_HIGHLIGHT_BLUE{0.215, 0.27, 0.329};
inline constexpr Color SELECTION_ITEM_BLUE{0.105, 0.125, 0.156};
inline constexpr Color CHAT_BUBBLE_TYPE_SELF{0.204, 0.43, 0.65};
inline constexpr Color CHAT_BUBBLE_TYPE_OTHER{0.11, 0.125, 0.173};
inline constexpr Color CHAT_BUBBLE_TYPE_GENERAL{0.345, 0.361, 0.376};
inline constexpr Color CHAT_BUBBLE_SELECTED{0, 0.556, 0.99, 0.1};

inline constexpr Color RARITY_COMMON = WHITE;
inline constexpr Color RARITY_UNCOMMON = GREY_LIGHT;
inline constexpr Color RARITY_RARE = BLUE_RUIN;
inline constexpr Color RARITY_EPIC = PINK_OVERFLOW;

inline constexpr std::string_view RED_CODE = "FF0000";
inline constexpr std::string_view RED_DARK_CODE = "D43635";
inline constexpr std::string_view ORANGE_CODE = "FFA500";
inline constexpr std::string_view DARK_ORANGE_CODE = "A56B00";
inline constexpr std::string_view GREEN_VIRIC_CODE = "99CC00";
inline constexpr std::string_view GRAY_DOVE_CODE = "6E6E6E";
inline constexpr std::string_view YELLOW_LASER_LEMON_CODE = "FFFF66";
inline constexpr std::string_view YELLOW_DARK_CODE = "d29d00";
inline constexpr std::string_view FIFTIETH_SHADE_OF_GREY_CODE = "4F4F4F";
inline constexpr std::string_view GREEN_CODE = "00FF00";
inline constexpr std::string_view PINK_OVERFLOW_CODE = "FF33FF";
inline constexpr std::string_view ORANGE_DARK_CODE = "F1953F";
inline constexpr std::string_view WHITE_CODE = "FFFFFF";
inline constexpr std::string_view VIOLET_CODE = "5E4C9E";

inline constexpr std::string_view GreenWithValue = "<color=#99CC00>{0}</color>";
inline constexpr std::string_view RedWithValue = "<color=#FF0000>{0}</color>";
inline constexpr std::string_view OrangeWithValue = "<color=#FFA500>{0}</color>";

/// Six upper-case digits without the alpha channel: "FF0000".
std::string ToColorCode(const Color& color);
/// The colour code behind a "#".
std::string ToHexString(const Color& color);
/// Reads three, four, six or eight digits, with or without "#" before them. Any other text gives white.
Color FromHexString(std::string_view text);

std::string ToColorTagStringWithValue(std::string_view colorCode, std::string_view value);
std::string ToColorTagStringWithValue(std::string_view colorCode, std::int64_t value);

}  // namespace zorna::GameColor
