#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace zorna::practice {

/// The parts of a path that stand where the pattern has "{}" (one whole segment each), decoded; nothing when the path
/// does not fit.
std::optional<std::vector<std::string>> MatchPath(std::string_view pattern, std::string_view path);

}  // namespace zorna::practice
