#pragma once

#include <string_view>

namespace zorna {

/// Signs of the icon font, for texts that code puts together. Looks show an `Icon` with one of `Glyphs`.
namespace FontAwesomeHelper {
inline constexpr std::string_view NonBreakableSpace = "\u00A0";
inline constexpr std::string_view X = "X";
inline constexpr std::string_view MagnifyingGlass = "\uF002";
inline constexpr std::string_view Check = "\uF00C";
inline constexpr std::string_view Clock = "\uF017";
inline constexpr std::string_view Forward = "\uF04E";
inline constexpr std::string_view CircleInfo = "\uF05A";
inline constexpr std::string_view Eye = "\uF06E";
inline constexpr std::string_view EyeSlash = "\uF070";
inline constexpr std::string_view TriangleExclamation = "\uF071";
inline constexpr std::string_view HandPointUp = "\uF0A6";
inline constexpr std::string_view Wrench = "\uF0AD";
inline constexpr std::string_view Move = "\uF0B2";
inline constexpr std::string_view CaretDown = "\uF0D7";
inline constexpr std::string_view CaretUp = "\uF0D8";
inline constexpr std::string_view CaretRight = "\uF0DA";
inline constexpr std::string_view Sort = "\uF0DC";
inline constexpr std::string_view ArrowRotateLeft = "\uF0E2";
inline constexpr std::string_view AnglesRight = "\uF101";
inline constexpr std::string_view AnglesDown = "\uF103";
inline constexpr std::string_view AngleRight = "\uF105";
inline constexpr std::string_view AngleDown = "\uF107";
inline constexpr std::string_view Bomb = "\uF1E2";
inline constexpr std::string_view Plug = "\uF1E6";
inline constexpr std::string_view Hourglass = "\uF254";
inline constexpr std::string_view Stopwatch = "\uF2F2";
inline constexpr std::string_view Pen = "\uF304";
inline constexpr std::string_view CircleDown = "\uF358";
inline constexpr std::string_view UserLarge = "\uF406";
inline constexpr std::string_view UserGroupSolid = "\uF500";
inline constexpr std::string_view Infinity = "\uF534";
inline constexpr std::string_view Fill = "\uF575";
inline constexpr std::string_view Grid = "\uF58D";
inline constexpr std::string_view Bars = "\uF7A4";
inline constexpr std::string_view SafetyHelmet = "\uF807";
}  // namespace FontAwesomeHelper

namespace UnicodeCharacterHelper {
inline constexpr std::string_view BulletPoint = "\u2022";
}

}  // namespace zorna
