#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace zorna::practice {

/// What stands where the pattern has "{}" (one whole segment each), decoded; nothing when the path is another one.
std::optional<std::vector<std::string>> MatchPath(std::string_view pattern, std::string_view path);

}  // namespace zorna::practice
