#include "social/screens/conversation/ChatTexts.h"

#include "core/formatting/EmojiParser.h"

namespace zorna {

ForumText ChatTexts::Read(const std::string& text) { return ForumText(EmojiParser::ReplaceEmojis(text)); }

QString ChatTexts::InOneLine(const std::string& text) {
    return QString::fromStdString(ForumText::InOneLine(EmojiParser::ReplaceEmojis(text)));
}

}  // namespace zorna
