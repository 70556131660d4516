#include "practice/http/Path.h"

#include <charconv>
#include <ranges>

namespace zorna::practice {

namespace {

std::vector<std::string> Segments(std::string_view path) {
    std::vector<std::string> segments;
    for (const auto segment : std::views::split(path, '/')) {
        segments.emplace_back(segment.begin(), segment.end());
    }
    return segments;
}

/// Such as "a/b" for "a%2Fb".
std::string Decoded(std::string_view segment) {
    std::string text;
    for (std::size_t i = 0; i < segment.size(); ++i) {
        auto letter = static_cast<unsigned char>(segment[i]);
        if (letter == '%' && i + 2 < segment.size()) {
            std::from_chars(&segment[i + 1], &segment[i + 1] + 2, letter, 16);
            i += 2;
        }
        text += static_cast<char>(letter);
    }
    return text;
}

}  // namespace

std::optional<std::vector<std::string>> MatchPath(std::string_view pattern, std::string_view path) {
    const auto expected = Segments(pattern);
    const auto found = Segments(path);
    if (expected.size() != found.size()) {
        return {};
    }
    std::vector<std::string> captures;
    for (std::size_t i = 0; i < found.size(); ++i) {
        if (expected[i] == "{}") {
            captures.push_back(Decoded(found[i]));
        } else if (expected[i] != found[i]) {
            return {};
        }
    }
    return captures;
}

}  // namespace zorna::practice
