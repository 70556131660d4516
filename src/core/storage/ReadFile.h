#pragma once

#include <optional>
#include <string>

namespace zorna {

/// The whole content of a file; nothing when there is no such file or it cannot be read. The text has the spare
/// capacity that lets JSON be parsed where it stands.
std::optional<std::string> ReadFile(const std::string& path);

}  // namespace zorna
