#pragma once

#include <string>
#include <string_view>

/// Players and the game's administration write their texts in forum markup: "[b]Attack[/b] at [url=…]dawn[/url]".
namespace zorna::BBCodeReplacer {

/// The text as markup for a label. Only the known tags come through, with values that they may have and with their
/// ends; all else stands there as it was written.
std::string GetParsedString(std::string_view text);

}  // namespace zorna::BBCodeReplacer
