#include "core/formatting/Links.h"

#include <fmt/format.h>

#include <QRegularExpression>
#include <algorithm>

#include "core/formatting/Markup.h"
#include "core/formatting/MarkupTags.h"
#include "core/formatting/TagReader.h"
#include "core/values/GameColor.h"

namespace zorna {
namespace {

constexpr std::string_view kSchemeEnd = "://";

const QRegularExpression& UrlPattern() {
    // A part of an address. Where languages put no space between words, as Japanese does, the next word can follow an
    // address at once, so its letters end it.
    static const QString word = R"([^\W\p{Han}\p{Hiragana}\p{Katakana}\p{Hangul}\p{Thai}]++)";
    static const QRegularExpression pattern(
        QString(R"((zrk|http|ftp|https)://(?:%1|\w++)(?:\.(?:%1|\w++))*+(?:%1|[~!@#$%^&*()\-=+\\/?.:;',]++)*+)")
            .arg(word),
        QRegularExpression::CaseInsensitiveOption | QRegularExpression::UseUnicodePropertiesOption);
    return pattern;
}

/// An address at the end of a sentence or in brackets ends before the mark that closes them.
QString WithoutPunctuation(QString url) {
    qsizetype unopened = url.count(')') - url.count('(');
    while (QStringLiteral(".,:;!?'").contains(url.back()) || (url.back() == ')' && unopened-- > 0)) {
        url.chop(1);
    }
    return url;
}

std::string WithLinks(std::string_view markup) {
    if (markup.find(kSchemeEnd) == std::string_view::npos) {
        return std::string(markup);
    }
    static const std::string color = GameColor::ToHexString(GameColor::WHITE);
    std::string linked;
    for (const TextPiece& piece : SplitAtUrls(UnescapeMarkup(markup))) {
        const std::string text = EscapeMarkup(piece.Text);
        linked +=
            piece.IsUrl ? fmt::format("<link={}><u><color={}>{}</color></u></link>", piece.Text, color, text) : text;
    }
    return linked;
}

}  // namespace

std::vector<TextPiece> SplitAtUrls(std::string_view text) {
    if (text.find(kSchemeEnd) == std::string_view::npos) {
        return {{std::string(text)}};
    }
    const QString source = QString::fromUtf8(text.data(), static_cast<qsizetype>(text.size()));
    std::vector<TextPiece> pieces;
    qsizetype end = 0;
    for (auto matches = UrlPattern().globalMatch(source); matches.hasNext();) {
        const auto match = matches.next();
        const QString url = WithoutPunctuation(match.captured());
        if (!url.endsWith("//")) {
            pieces.push_back({source.mid(end, match.capturedStart() - end).toStdString()});
            pieces.push_back({url.toStdString(), true});
            end = match.capturedStart() + url.size();
        }
    }
    pieces.push_back({source.mid(end).toStdString()});
    return pieces;
}

std::string ParseUrlToRichTextLink(std::string_view markup) {
    std::string linked;
    std::size_t end = 0;
    int openLinks = 0;
    const auto takeText = [&](std::size_t until) {
        const std::string_view text = markup.substr(end, until - end);
        linked += openLinks > 0 ? std::string(text) : WithLinks(text);
    };
    for (const Tag& tag : ReadTags(markup, '<', '>')) {
        if (FindMarkupTag(tag.Name) == nullptr) {
            continue;
        }
        takeText(tag.Begin);
        linked += markup.substr(tag.Begin, tag.End - tag.Begin);
        end = tag.End;
        if (tag.Name == "link") {
            openLinks = std::max(0, openLinks + (tag.IsClosing ? -1 : 1));
        }
    }
    takeText(markup.size());
    return linked;
}

std::string FirstLink(std::string_view markup) {
    const auto tags = ReadTags(markup, '<', '>');
    const auto link = std::ranges::find_if(tags, [](const Tag& tag) { return tag.Name == "link" && !tag.IsClosing; });
    return link != tags.end() ? std::string(link->Value) : std::string();
}

}  // namespace zorna
