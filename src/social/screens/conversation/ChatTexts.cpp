#include "social/screens/conversation/ChatTexts.h"

#include "core/collections/Texts.h"
#include "core/formatting/BBCodeReplacer.h"
#include "core/formatting/EmojiParser.h"
#include "core/formatting/Links.h"
#include "core/formatting/Markup.h"
#include "core/formatting/TagReader.h"

namespace zorna {
namespace {

std::string Parse(const std::string& text) { return BBCodeReplacer::GetParsedString(EmojiParser::ReplaceEmojis(text)); }

}  // namespace

std::string ChatTexts::ToMarkup(const std::string& text) { return ParseUrlToRichTextLink(Parse(text)); }

QString ChatTexts::InOneLine(const std::string& text) {
    const std::string markup = Parse(std::string(BeginOf(text)));
    std::string plain;
    std::size_t end = 0;
    for (const Tag& tag : ReadTags(markup, '<', '>')) {
        plain += markup.substr(end, tag.Begin - end);
        end = tag.End;
    }
    plain += markup.substr(end);
    return QString::fromStdString(UnescapeMarkup(plain)).simplified();
}

}  // namespace zorna
