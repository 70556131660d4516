#include "core/formatting/Markup.h"

#include <fmt/format.h>

#include <algorithm>
#include <vector>

#include "core/collections/Sequences.h"
#include "core/collections/Texts.h"
#include "core/formatting/MarkupTags.h"
#include "core/formatting/TagReader.h"

namespace zorna {
namespace {

using Kind = MarkupTag::Kind;
constexpr Kind kOnlyRichKinds[] = {Kind::Block, Kind::OnlyRich, Kind::Picture};

/// No more tags than these may be open at once: thousands of them inside each other keep Qt busy for minutes.
constexpr std::size_t kMostOpenTags = 32;
constexpr std::string_view kLineBreak = "<br>";

constexpr Replacement kEscapes[] = {{"&", "&amp;"}, {"<", "&lt;"}};
constexpr Replacement kDirectionMarks[] = {{"\u202A", ""}, {"\u202B", ""}, {"\u202C", ""}, {"\u202D", ""},
    {"\u202E", ""}, {"\u2066", ""}, {"\u2067", ""}, {"\u2068", ""}, {"\u2069", ""}};
constexpr Replacement kUnescapes[] = {{"&amp;", "&"}, {"&lt;", "<"}, {"&gt;", ">"}};
/// Characters that Qt would take for something else, or lose.
constexpr Replacement kTextEscapes[] = {{"<", "&lt;"}, {">", "&gt;"}, {"&", "&amp;"}, {"\u00A0", "&nbsp;"},
    {"\u202F", "&nbsp;"}, {"\t", "&nbsp;&nbsp;&nbsp;&nbsp;"}, {"\r", ""}, {{"\0", 1}, ""}};
/// A styled text takes references in a value for the value itself, a rich one resolves them.
constexpr Replacement kStyledValueEscapes[] = {{"'", "%27"}};
constexpr Replacement kRichValueEscapes[] = {{"'", "%27"}, {"&", "&amp;"}};

/// A tag of the markup where it stands in a text.
struct PlacedTag {
    Tag place;
    const MarkupTag* tag;
    std::string value;
};

std::vector<PlacedTag> FindTags(std::string_view markup) {
    std::vector<PlacedTag> found;
    for (Tag& place : ReadTags(markup, '<', '>')) {
        const MarkupTag* tag = FindMarkupTag(place.Name);
        if (tag == nullptr) {
            continue;
        }
        if (auto value = place.IsClosing ? std::string() : tag->toQtValue(place.Value)) {
            found.push_back({std::move(place), tag, std::move(*value)});
        }
    }
    return found;
}

/// Writes the text as Qt reads it.
class LabelWriter {
public:
    LabelWriter(bool isRich, int pixelSize)
        : m_isRich(isRich)
        , m_pixelSize(pixelSize) {}

    void Write(std::string_view text) {
        while (!text.empty()) {
            const std::size_t length = std::min(text.find_first_of(" \n"), text.size());
            if (length > 0) {
                Add(ReplaceAll(text.substr(0, length), kTextEscapes));
            } else if (text.front() == '\n') {
                BreakLine();
            } else {
                // Qt keeps one space of several, and none where a line begins.
                Add(m_isAfterSpace || IsUnbroken() ? "&nbsp;" : " ");
                m_isAfterSpace = true;
            }
            text.remove_prefix(std::max<std::size_t>(length, 1));
        }
    }

    void Begin(const MarkupTag& tag, std::string_view value) {
        if (tag.begin == kLineBreak) {
            BreakLine();
            return;
        }
        const std::string escaped =
            m_isRich ? ReplaceAll(value, kRichValueEscapes) : ReplaceAll(value, kStyledValueEscapes);
        const std::string begin = fmt::format(fmt::runtime(tag.begin), escaped, m_pixelSize);
        if (tag.kind == Kind::Single || tag.kind == Kind::Picture) {
            Add(begin);
            return;
        }
        if (m_open.size() == kMostOpenTags) {
            return;
        }
        m_open.push_back(&tag);
        if (tag.kind == Kind::Block) {
            BeginBlock();
        }
        m_text += begin;
    }

    /// Ends a tag with all that began inside it. An end without a begin is dropped.
    void End(const MarkupTag& tag) {
        if (std::ranges::find(m_open, &tag) == m_open.end()) {
            return;
        }
        const MarkupTag* ended = nullptr;
        while (ended != &tag) {
            ended = m_open.back();
            m_open.pop_back();
            m_text += ended->end;
            if (ended->kind == Kind::Block) {
                m_isAfterBlock = m_isAfterSpace = true;
            }
        }
    }

    std::string TakeText() { return std::move(m_text); }

private:
    bool IsUnbroken() const { return std::ranges::find(m_open, "nobr", &MarkupTag::name) != m_open.end(); }

    void Add(std::string_view text) {
        m_text += text;
        m_isAfterSpace = false;
        m_isAfterBlock = false;
    }

    void BeginBlock() {
        // A block begins a new line by itself, so a line break before it is taken away.
        if (m_text.ends_with(kLineBreak)) {
            m_text.resize(m_text.size() - kLineBreak.size());
        }
        m_isAfterSpace = true;
    }

    void BreakLine() {
        // A block has ended its line by itself.
        if (!m_isAfterBlock) {
            m_text += kLineBreak;
        }
        m_isAfterSpace = true;
        m_isAfterBlock = false;
    }

    std::string m_text;
    std::vector<const MarkupTag*> m_open;
    bool m_isRich;
    int m_pixelSize;
    bool m_isAfterSpace = true;
    bool m_isAfterBlock = false;
};

}  // namespace

LabelText ToLabelText(std::string_view markup, int pixelSize) {
    const std::vector<PlacedTag> tags = FindTags(markup);
    if (tags.empty()) {
        return {UnescapeMarkup(markup)};
    }
    const bool isRich =
        std::ranges::any_of(tags, [](const PlacedTag& tag) { return ContainsAny(kOnlyRichKinds, tag.tag->kind); });
    LabelWriter writer(isRich, pixelSize);
    std::size_t end = 0;
    for (const PlacedTag& tag : tags) {
        writer.Write(UnescapeMarkup(markup.substr(end, tag.place.Begin - end)));
        if (tag.place.IsClosing) {
            writer.End(*tag.tag);
        } else {
            writer.Begin(*tag.tag, tag.value);
        }
        end = tag.place.End;
    }
    writer.Write(UnescapeMarkup(markup.substr(end)));
    return {writer.TakeText(), isRich ? LabelText::Format::Rich : LabelText::Format::Styled};
}

std::string EscapeMarkup(std::string_view text) {
    const std::string_view shown = BeginOf(text);
    return ReplaceAll(WithoutDirectionMarks(shown), kEscapes) + (shown.size() < text.size() ? "…" : "");
}

std::string NameInText(std::string_view name) {
    // These marks let the line run from the left, and the name in its own direction.
    return name.empty() ? "" : "\u200E\u2068" + EscapeMarkup(name) + "\u2069";
}

std::string UnescapeMarkup(std::string_view markup) { return ReplaceAll(markup, kUnescapes); }

std::string WithoutDirectionMarks(std::string_view text) {
    const bool mayHaveSome = text.find(kDirectionMarks->first.substr(0, 1)) != std::string_view::npos;
    return mayHaveSome ? ReplaceAll(text, kDirectionMarks) : std::string(text);
}

bool IsMarkupTag(std::string_view name, std::string_view value) {
    const MarkupTag* tag = FindMarkupTag(name);
    return tag != nullptr && tag->toQtValue(value).has_value();
}

}  // namespace zorna
