#include "core/formatting/BBCodeReplacer.h"

#include <fmt/format.h>

#include <algorithm>
#include <map>
#include <vector>

#include "core/collections/Texts.h"
#include "core/formatting/ContentFilters.h"
#include "core/formatting/HtmlDecode.h"
#include "core/formatting/Markup.h"
#include "core/formatting/TagReader.h"
#include "core/values/GameColor.h"

namespace zorna {
namespace {

struct ForumTag {
    std::string_view name;
    /// The markup's tag whose value this one takes; none for a tag without a value.
    std::string_view valueOf;
    /// With {0} for the value and {1} for the colour of places and links.
    std::string_view begin;
    std::string_view end;
};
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

/// A tag of the forum where it stands in a text.
struct PlacedTag {
    Tag place;
    const ForumTag* tag;
    std::string value;
    /// Whether its other half is there too; otherwise it is text.
    bool isPaired = false;
};

std::vector<PlacedTag> FindTags(std::string_view text) {
    std::vector<PlacedTag> found;
    for (Tag& place : ReadTags(text, '[', ']')) {
        const auto* const tag = std::ranges::find(kForumTags, place.Name, &ForumTag::name);
        if (tag == std::end(kForumTags)) {
            continue;
        }
        std::string value = HtmlDecode(place.Value);
        if (place.IsClosing || (tag->valueOf.empty() ? value.empty() : IsMarkupTag(tag->valueOf, value))) {
            found.push_back({std::move(place), tag, std::move(value)});
        }
    }
    return found;
}

/// Pairs each end with the nearest begin before it. What began in between and has not ended stays text.
void Pair(std::vector<PlacedTag>& tags) {
    std::vector<PlacedTag*> open;
    std::map<const ForumTag*, int> openCounts;
    for (PlacedTag& tag : tags) {
        if (!tag.place.IsClosing) {
            open.push_back(&tag);
            ++openCounts[tag.tag];
            continue;
        }
        while (openCounts[tag.tag] > 0 && !tag.isPaired) {
            PlacedTag& begin = *open.back();
            open.pop_back();
            --openCounts[begin.tag];
            begin.isPaired = tag.isPaired = begin.tag == tag.tag;
        }
    }
}

std::string ToMarkup(std::string_view text) {
    return EscapeMarkup(ContentFilters::FilterBlacklistedDomainsFromUrls(HtmlDecode(text)));
}

}  // namespace

std::string BBCodeReplacer::GetParsedString(std::string_view text) {
    std::string source = ReplaceAll(text, kBeforeParsing);
    if (source.find(kList) != std::string::npos) {
        source = ReplaceAll(source, kListMarks);
    }
    const std::string color = GameColor::ToHexString(GameColor::BLUE_LIGHT);
    std::vector<PlacedTag> tags = FindTags(source);
    Pair(tags);

    std::string parsed;
    std::size_t end = 0;
    for (const PlacedTag& tag : tags) {
        if (!tag.isPaired) {
            continue;
        }
        parsed += ToMarkup(std::string_view(source).substr(end, tag.place.Begin - end));
        parsed += fmt::format(fmt::runtime(tag.place.IsClosing ? tag.tag->end : tag.tag->begin),
            ContentFilters::FilterBlacklistedDomainsFromUrl(tag.value), color);
        end = tag.place.End;
    }
    return parsed + ToMarkup(std::string_view(source).substr(end));
}

}  // namespace zorna
