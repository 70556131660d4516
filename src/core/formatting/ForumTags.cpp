#include "core/formatting/ForumTags.h"

#include <algorithm>
#include <array>

#include "core/collections/Texts.h"
#include "core/formatting/HtmlDecode.h"
#include "core/formatting/Markup.h"
#include "core/formatting/TagReader.h"

namespace zorna {
namespace {

constexpr ForumTag kForumTags[] = {
    {"b", "", "<b>", "</b>"},
    {"i", "", "<i>", "</i>"},
    {"coordinates", "", "<color={1}>", "</color>"},
    {"color", "color", "<color={0}>", "</color>"},
    {"size", "size", "<size={0}>", "</size>"},
    {"url", "link", "<link={0}> <color={1}>", "</color></link>"},
    {"s", "", "<s>", "</s>"},
    {"u", "", "<u>", "</u>"},
    {"sub", "", "<sub>", "</sub>"},
    {"sup", "", "<sup>", "</sup>"},
    {"align", "align", "<align={0}>", "</align>"},
    {"p", "", "", "\n"},
};

/// The server sends some characters as references, also inside tags. Qt has its own word for one alignment.
constexpr Replacement kBeforeParsing[] = {{"&#61;", "="}, {"&#039;", "'"}, {"[align=justify]", "[align=justified]"}};

constexpr std::string_view kList = "[list]";
constexpr Replacement kListMarks[] = {{kList, ""}, {"[/list]", ""}, {"[*]", "•"}};

/// No more tags are read than these, which is more than anybody writes. Those behind them are text: reading them would
/// keep the player waiting.
constexpr std::size_t kMostTags = 30'000;

std::string_view BeforeTooManyTags(std::string_view text) {
    std::size_t end = text.find('[');
    for (std::size_t i = 0; i < kMostTags && end != std::string_view::npos; ++i) {
        end = text.find('[', end + 1);
    }
    return text.substr(0, end);
}

/// A link without an address of its own leads to what it shows.
std::string_view AddressBehind(std::string_view text) {
    const std::size_t end = text.substr(0, kLongestPiece).find("[/");
    return end != std::string_view::npos ? text.substr(0, end) : std::string_view();
}

/// Pairs each end with the nearest begin before it. What began in between and has not ended stays text.
void Pair(std::vector<PlacedForumTag>& tags) {
    std::vector<PlacedForumTag*> open;
    std::array<int, std::size(kForumTags)> openCounts{};
    for (PlacedForumTag& tag : tags) {
        const auto countOf = [&](const PlacedForumTag& placed) -> int& {
            return openCounts.at(static_cast<std::size_t>(placed.Tag - kForumTags));
        };
        if (!tag.IsClosing) {
            open.push_back(&tag);
            ++countOf(tag);
            continue;
        }
        while (countOf(tag) > 0 && !tag.IsPaired) {
            PlacedForumTag& begin = *open.back();
            open.pop_back();
            --countOf(begin);
            begin.IsPaired = tag.IsPaired = begin.Tag == tag.Tag;
        }
    }
}

}  // namespace

std::string TidyForumText(std::string_view text) {
    const bool mayHaveSome = std::ranges::any_of(
        kBeforeParsing, [text](const Replacement& pair) { return text.find(pair.first) != std::string_view::npos; });
    std::string tidy = mayHaveSome ? ReplaceAll(text, kBeforeParsing) : std::string(text);
    return tidy.find(kList) != std::string::npos ? ReplaceAll(tidy, kListMarks) : tidy;
}

std::vector<PlacedForumTag> FindForumTags(std::string_view text) {
    std::vector<PlacedForumTag> found;
    for (const Tag& place : ReadTags(BeforeTooManyTags(text), '[', ']')) {
        const auto* const tag = std::ranges::find(kForumTags, place.Name, &ForumTag::Name);
        if (tag == std::end(kForumTags) || place.End - place.Begin > kLongestPiece) {
            continue;
        }
        std::string value = HtmlDecode(place.Value);
        if (tag->ValueOf == "link" && value.empty() && !place.IsClosing) {
            value = HtmlDecode(AddressBehind(text.substr(place.End)));
        }
        if (place.IsClosing || (tag->ValueOf.empty() ? value.empty() : IsMarkupTag(tag->ValueOf, value))) {
            found.push_back({tag, place.Begin, place.End, std::move(value), place.IsClosing});
        }
    }
    Pair(found);
    std::erase_if(found, [](const PlacedForumTag& tag) { return !tag.IsPaired; });
    return found;
}

}  // namespace zorna
