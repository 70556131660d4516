#include "core/formatting/AsWritten.h"

#include "core/formatting/EmojiParser.h"
#include "core/formatting/HtmlDecode.h"

namespace zorna {

std::string AsWritten(std::string_view sent) { return HtmlDecode(EmojiParser::ReplaceEmojis(sent)); }

/// The player may have written such references himself.
bool IsAsWritten(std::string_view sent, std::string_view written) { return AsWritten(sent) == AsWritten(written); }

}  // namespace zorna
