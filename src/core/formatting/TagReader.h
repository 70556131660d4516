#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace zorna {

/// Something in a text that has the form of a tag: "[size=12]", "<sprite name=metal>", "</b>".
struct Tag {
    /// Where the tag stands in the text.
    std::size_t Begin = 0;
    std::size_t End = 0;
    bool IsClosing = false;
    /// The name in small letters.
    std::string Name;
    /// What follows the name, without the equals sign and the quotes.
    std::string_view Value;
};

std::vector<Tag> ReadTags(std::string_view text, char bracket, char closingBracket);

}  // namespace zorna
