#include "core/formatting/AsWritten.h"

#include "core/formatting/EmojiParser.h"
#include "core/formatting/HtmlDecode.h"

namespace zorna {

std::string AsWritten(std::string_view sent) { return HtmlDecode(EmojiParser::ReplaceEmojis(sent)); }

/// The texts may also be the same as they stand, as the player may have written such a reference himself.
bool IsAsWritten(std::string_view sent, std::string_view written) {
    return sent == written || AsWritten(sent) == written;
}

}  // namespace zorna
