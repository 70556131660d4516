#include "core/formatting/BBCodeReplacer.h"

#include <fmt/format.h>

#include "core/formatting/ContentFilters.h"
#include "core/formatting/ForumTags.h"
#include "core/formatting/HtmlDecode.h"
#include "core/formatting/Markup.h"
#include "core/values/GameColor.h"

namespace zorna {
namespace {

std::string ToMarkup(std::string_view text) {
    return EscapeMarkup(ContentFilters::FilterBlacklistedDomainsFromUrls(HtmlDecode(text)));
}

}  // namespace

std::string BBCodeReplacer::GetParsedString(std::string_view text) {
    const std::string source = TidyForumText(text);
    const std::string color = GameColor::ToHexString(GameColor::BLUE_LIGHT);
    std::string parsed;
    std::size_t end = 0;
    for (const PlacedForumTag& tag : FindForumTags(source)) {
        parsed += ToMarkup(std::string_view(source).substr(end, tag.Begin - end));
        parsed += fmt::format(fmt::runtime(tag.IsClosing ? tag.Tag->End : tag.Tag->Begin),
            ContentFilters::FilterBlacklistedDomainsFromUrl(tag.Value), color);
        end = tag.End;
    }
    return parsed + ToMarkup(std::string_view(source).substr(end));
}

}  // namespace zorna
