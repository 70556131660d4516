#pragma once

#include <string>
#include <string_view>
#include <system_error>

namespace zorna {

/// Writes a file whole or not at all: whenever the app dies, there is either the old content or the new. Missing
/// folders are made. The result is the error, if there was one.
std::error_code ReplaceFile(const std::string& path, std::string_view content);

/// The name of a file until it is whole.
inline std::string UnfinishedNameOf(const std::string& path) { return path + ".new"; }

}  // namespace zorna
