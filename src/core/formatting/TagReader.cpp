#include "core/formatting/TagReader.h"

#include <optional>

#include "core/collections/Texts.h"

namespace zorna {
namespace {

std::string_view Unquoted(std::string_view value) {
    const bool isQuoted = value.size() > 1 && value.starts_with('"') && value.ends_with('"');
    return isQuoted ? value.substr(1, value.size() - 2) : value;
}

/// Reads what stands between the brackets.
std::optional<Tag> ReadTag(std::string_view content) {
    Tag tag;
    tag.IsClosing = content.starts_with('/');
    content.remove_prefix(tag.IsClosing ? 1 : 0);
    tag.Name = ToLower(content.substr(0, content.find_first_of("= ")));
    content.remove_prefix(tag.Name.size());
    if (content.starts_with('=')) {
        tag.Value = Unquoted(Trim(content.substr(1)));
    } else if (content.starts_with(' ')) {
        tag.Value = Trim(content);
    }
    const bool isWhole = content.empty() || (!tag.Value.empty() && !tag.IsClosing);
    return isWhole ? std::optional(tag) : std::nullopt;
}

}  // namespace

std::vector<Tag> ReadTags(std::string_view text, char bracket, char closingBracket) {
    const char brackets[] = {bracket, closingBracket};
    std::vector<Tag> tags;
    std::size_t begin = text.find(bracket);
    while (begin != std::string_view::npos) {
        const std::size_t end = text.find_first_of({brackets, 2}, begin + 1);
        if (end == std::string_view::npos) {
            break;
        }
        if (text[end] == bracket) {
            begin = end;
            continue;
        }
        if (auto tag = ReadTag(text.substr(begin + 1, end - begin - 1))) {
            tag->Begin = begin;
            tag->End = end + 1;
            tags.push_back(std::move(*tag));
        }
        begin = text.find(bracket, end);
    }
    return tags;
}

}  // namespace zorna
