#pragma once

#include <string>
#include <vector>

namespace zorna {

/// Replaces every match of a regular expression with the text as it is. Fails for an invalid pattern.
std::string RegExReplace(const std::string& input, const std::string& pattern, const std::string& replacement);
/// Replaces the matches with the texts in turn, from the first again after the last.
std::string RegExReplace(
    const std::string& input, const std::string& pattern, const std::vector<std::string>& replacements);

}  // namespace zorna
