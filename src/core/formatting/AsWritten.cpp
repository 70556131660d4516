#include "core/formatting/AsWritten.h"

#include "core/collections/Texts.h"
#include "core/formatting/EmojiParser.h"
#include "core/formatting/HtmlDecode.h"

namespace zorna {

std::string AsWritten(std::string_view sent) { return HtmlDecode(EmojiParser::ReplaceEmojis(sent)); }

bool IsAsWritten(std::string_view sent, std::string_view written) {
    const auto words = [](std::string_view text) {
        // The player may have written such references himself.
        std::string plain = AsWritten(text);
        std::erase(plain, '\r');
        return std::string(Trim(plain));
    };
    return words(sent) == words(written);
}

}  // namespace zorna
