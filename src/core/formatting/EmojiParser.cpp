#include "core/formatting/EmojiParser.h"

#include "core/formatting/CodePoints.h"
#include "core/formatting/Markup.h"
#include "core/formatting/Numbers.h"

namespace zorna {
namespace {
constexpr std::string_view kBegin = "[emoji]";
constexpr std::string_view kEnd = "[/emoji]";
}  // namespace

std::string EmojiParser::ReplaceEmojis(std::string_view text) {
    std::string replaced;
    for (std::size_t begin; (begin = text.find(kBegin)) != std::string_view::npos;) {
        replaced += text.substr(0, begin);
        text.remove_prefix(begin);
        const std::size_t end = std::min(text.find('[', kBegin.size()), text.size());
        const auto codePoint = ParseWholeNumber(text.substr(kBegin.size(), end - kBegin.size()));
        const std::string emoji =
            text.substr(end).starts_with(kEnd) ? CharacterFromCodePoint(codePoint.value_or(0)) : "";
        if (emoji.empty()) {
            replaced += text.substr(0, end);
            text.remove_prefix(end);
        } else {
            // The emoji is escaped, so that no "<" can begin a tag by coming in this way.
            replaced += EscapeMarkup(emoji);
            text.remove_prefix(end + kEnd.size());
        }
    }
    return replaced.append(text);
}

}  // namespace zorna
