#pragma once

#include <string_view>

namespace zorna {

/// Signs of the icon font, for texts that code puts together. Looks show an `Icon` with one of `Glyphs`.
namespace FontAwesomeHelper {
inline constexpr std::string_view Eye = "\uF06E";
inline constexpr std::string_view EyeSlash = "\uF070";
inline constexpr std::string_view TriangleExclamation = "\uF071";

/// Whether a sign is a letter of the font and not a sprite's name.
constexpr bool IsLetter(std::string_view sign) {
    return !sign.empty() && static_cast<unsigned char>(sign.front()) > 0x7F;
}
}  // namespace FontAwesomeHelper

}  // namespace zorna
