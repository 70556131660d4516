#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace zorna {

/// Part of a plain text: a web address or the app's own, or what stands between two.
struct TextPiece {
    std::string Text;
    bool IsUrl = false;
};
std::vector<TextPiece> SplitAtUrls(std::string_view text);

/// Makes the addresses in a label's markup links. Those that are part of a link already are left alone.
std::string ParseUrlToRichTextLink(std::string_view markup);

/// Where the first link of a label's markup leads; empty when it has none.
std::string FirstLink(std::string_view markup);

}  // namespace zorna
