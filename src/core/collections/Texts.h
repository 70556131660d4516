#pragma once

#include <algorithm>
#include <ranges>
#include <span>
#include <string>
#include <string_view>
#include <utility>

namespace zorna {

inline constexpr std::string_view kWhiteSpace = " \t\n\v\f\r";

/// Whether a text is empty, or nothing but white space.
constexpr bool IsBlank(std::string_view text) { return text.find_first_not_of(kWhiteSpace) == std::string_view::npos; }

/// The text without the white space around it.
constexpr std::string_view Trim(std::string_view text) {
    text.remove_prefix(std::min(text.find_first_not_of(kWhiteSpace), text.size()));
    return text.substr(0, text.find_last_not_of(kWhiteSpace) + 1);
}

/// The character in lower case, if it is a letter of English.
constexpr char LowerCase(char c) { return c >= 'A' && c <= 'Z' ? static_cast<char>(c + ('a' - 'A')) : c; }

/// The text with the letters of English in lower case.
inline std::string ToLower(std::string_view text) {
    std::string lower(text);
    std::ranges::transform(lower, lower.begin(), LowerCase);
    return lower;
}

constexpr std::ptrdiff_t CountOf(std::string_view text, char character) { return std::ranges::count(text, character); }

/// What stands between two marks; empty when one of them is missing.
constexpr std::string_view Between(std::string_view text, std::string_view first, std::string_view last) {
    const std::size_t found = text.find(first);
    if (found == std::string_view::npos) {
        return {};
    }
    const std::size_t begin = found + first.size();
    const std::size_t end = text.find(last, begin);
    return end != std::string_view::npos ? text.substr(begin, end - begin) : std::string_view();
}

/// What a screen shows at once of a text that somebody else wrote. Laying out more would keep the player waiting.
inline constexpr std::size_t kLongestPiece = 4000;

/// The beginning of a text, cut between two characters and, where there is one near, at a blank.
constexpr std::string_view BeginOf(std::string_view text, std::size_t most = kLongestPiece) {
    if (text.size() <= most) {
        return text;
    }
    const std::size_t blank = text.substr(0, most).find_last_of(kWhiteSpace);
    std::size_t end = blank != std::string_view::npos && blank > most / 2 ? blank : most;
    while (end > 0 && (text[end] & 0xC0) == 0x80) {
        --end;
    }
    return text.substr(0, end);
}

using Replacement = std::pair<std::string_view, std::string_view>;

/// Puts each second text in the place of the first, in one pass: what was put in is not looked at again.
inline std::string ReplaceAll(std::string_view text, std::span<const Replacement> replacements) {
    std::string replaced;
    while (!text.empty()) {
        const auto row =
            std::ranges::find_if(replacements, [&](const Replacement& pair) { return text.starts_with(pair.first); });
        const bool isFound = row != replacements.end();
        replaced += isFound ? row->second : text.substr(0, 1);
        text.remove_prefix(isFound ? row->first.size() : 1);
    }
    return replaced;
}

template <std::ranges::input_range R>
std::string StringJoin(R&& texts, std::string_view separator) {
    std::string joined;
    bool isFirst = true;
    for (const auto& text : texts) {
        if (!isFirst) {
            joined += separator;
        }
        isFirst = false;
        joined += text;
    }
    return joined;
}

}  // namespace zorna
