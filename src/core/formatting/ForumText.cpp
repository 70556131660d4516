#include "core/formatting/ForumText.h"

#include <QString>
#include <QTextBoundaryFinder>

#include "core/formatting/BBCodeReplacer.h"
#include "core/formatting/EmojiParser.h"
#include "core/formatting/Links.h"
#include "core/formatting/Markup.h"
#include "core/formatting/TagReader.h"

namespace zorna {
namespace {

/// Tags further inside than this are left out: nobody sees them, and each piece would begin with all of them.
constexpr std::size_t kMostOpenTags = 32;

bool IsBlankAt(std::string_view text, std::size_t place) { return IsBlank(text.substr(place, 1)); }

QString ToQString(std::string_view text) { return QString::fromUtf8(text.data(), static_cast<qsizetype>(text.size())); }

/// Where an address begins that goes on behind this place; otherwise the place.
std::size_t BeforeAddress(std::string_view text, std::size_t place) {
    const auto isInAddress = [](char letter) { return letter > ' ' && letter < '\x7F'; };
    std::size_t begin = place;
    while (begin > 0 && isInAddress(text[begin - 1])) {
        --begin;
    }
    const std::string_view near = text.substr(begin, place - begin + kLongestPiece);
    const auto* const end = std::ranges::find_if_not(near, isInAddress);
    for (const TextPiece& piece : SplitAtUrls({near.begin(), end})) {
        if (piece.IsUrl && begin < place && begin + piece.Text.size() > place) {
            return begin;
        }
        begin += piece.Text.size();
    }
    return place;
}

/// Where a letter begins that goes on behind this place, be it of several characters or a reference such as "&amp;".
std::size_t BeforeLetter(std::string_view text, std::size_t place) {
    constexpr std::size_t kLongestReference = 10;
    const std::size_t reference = text.substr(0, place).rfind('&');
    if (reference != std::string_view::npos && place - reference < kLongestReference) {
        const std::size_t end = text.find_first_of("; \n", reference);
        if (end != std::string_view::npos && text[end] == ';' && end >= place && end - reference < kLongestReference) {
            return reference;
        }
    }
    constexpr std::size_t kAround = 100;
    std::size_t begin = place > kAround ? place - kAround : 0;
    while (begin < place && (text[begin] & 0xC0) == 0x80) {
        ++begin;
    }
    const QString before = ToQString(text.substr(begin, place - begin));
    const QString around = before + ToQString(BeginOf(text.substr(place), kAround));
    QTextBoundaryFinder letters(QTextBoundaryFinder::Grapheme, around);
    letters.setPosition(before.size());
    if (letters.isAtBoundary() || letters.toPreviousBoundary() <= 0) {
        return place;
    }
    return begin + static_cast<std::size_t>(around.left(letters.position()).toUtf8().size());
}

}  // namespace

ForumText::ForumText(std::string_view text)
    : m_text(TidyForumText(EmojiParser::ReplaceEmojis(text)))
    , m_tags(FindForumTags(m_text)) {}

std::size_t ForumText::FindCut(std::size_t most) const {
    const std::string_view rest = std::string_view(m_text).substr(m_place);
    std::size_t length = BeginOf(rest, most).size();
    if (length == rest.size()) {
        return m_text.size();
    }
    if (!IsBlankAt(rest, length)) {
        const std::size_t whole = BeforeLetter(rest, BeforeAddress(rest, length));
        length = whole > 0 ? whole : length;
    }
    const std::size_t cut = m_place + length;
    // A tag or a link that the cut would part stands in the next piece, unless this one begins with it.
    std::size_t link = 0;
    for (std::size_t i = m_nextTag; i < m_tags.size() && m_tags[i].Begin < cut; ++i) {
        const PlacedForumTag& tag = m_tags[i];
        if (tag.End > cut) {
            return link > m_place ? link : tag.Begin > m_place ? tag.Begin : tag.End;
        }
        if (tag.Tag->ValueOf == "link") {
            link = tag.IsClosing ? 0 : tag.Begin;
        }
    }
    // A blank at the cut still belongs to this piece, at the end of its line.
    return link > m_place ? link : IsBlankAt(m_text, cut) ? cut + 1 : cut;
}

std::string ForumText::Take(std::size_t end) {
    const auto textOf = [this](std::size_t begin, std::size_t behind) {
        return std::string_view(m_text).substr(begin, behind - begin);
    };
    std::string piece;
    const auto reopened = std::min(m_open.size(), kMostOpenTags);
    for (std::size_t i = 0; i < reopened; ++i) {
        piece += textOf(m_tags[m_open[i]].Begin, m_tags[m_open[i]].End);
    }
    for (; m_nextTag < m_tags.size() && m_tags[m_nextTag].Begin < end; ++m_nextTag) {
        const PlacedForumTag& tag = m_tags[m_nextTag];
        if (tag.IsClosing) {
            m_open.pop_back();
        }
        piece += textOf(m_place, m_open.size() < kMostOpenTags ? tag.End : tag.Begin);
        m_place = tag.End;
        if (!tag.IsClosing) {
            m_open.push_back(m_nextTag);
        }
    }
    piece += textOf(m_place, end);
    m_place = end;
    // When the piece ends with a line break, the tags end before it.
    const bool isLineEnd = HasMore() && piece.ends_with('\n');
    piece.resize(piece.size() - (isLineEnd ? 1 : 0));
    for (std::size_t i = std::min(m_open.size(), kMostOpenTags); i > 0; --i) {
        piece += "[/" + std::string(m_tags[m_open[i - 1]].Tag->Name) + "]";
    }
    return piece + (isLineEnd ? "\n" : "");
}

std::string ForumText::Next(std::size_t most) { return Take(FindCut(most)); }

std::string ForumText::Rest() { return HasMore() ? Take(m_text.size()) : ""; }

std::string ForumText::InOneLine(std::string_view text, std::size_t most) {
    const std::string markup = BBCodeReplacer::GetParsedString(ForumText(text).Next(most));
    std::string plain;
    std::size_t end = 0;
    for (const Tag& tag : ReadTags(markup, '<', '>')) {
        plain += markup.substr(end, tag.Begin - end);
        end = tag.End;
    }
    plain += markup.substr(end);
    return ToQString(UnescapeMarkup(plain)).simplified().toStdString();
}

}  // namespace zorna
