#include "practice/http/Path.h"

#include <ranges>

#include "practice/http/HttpsServer.h"

namespace zorna::practice {

namespace {

std::vector<std::string> Segments(std::string_view path) {
    std::vector<std::string> segments;
    for (const auto segment : std::views::split(path, '/')) {
        segments.emplace_back(segment.begin(), segment.end());
    }
    return segments;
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
            captures.push_back(DecodeUrl(found[i]));
        } else if (expected[i] != found[i]) {
            return {};
        }
    }
    return captures;
}

}  // namespace zorna::practice
