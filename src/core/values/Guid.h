#pragma once

#include <string>

namespace zorna {

/// A new random identifier in its usual form of 36 characters.
std::string NewGuid();

}  // namespace zorna
