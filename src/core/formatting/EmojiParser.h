#pragma once

#include <string>
#include <string_view>

namespace zorna::EmojiParser {

/// Puts emojis in the place of the tags in which players' texts carry them: "[emoji]128512[/emoji]". A tag that holds
/// something else stays as it is. The text may be forum markup or markup for a label.
std::string ReplaceEmojis(std::string_view text);

}  // namespace zorna::EmojiParser
