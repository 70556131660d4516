#pragma once

#include <cstdint>
#include <string>

namespace zorna {

/// The character with a number of Unicode's; empty when there can be none.
std::string CharacterFromCodePoint(std::int64_t codePoint);

}  // namespace zorna
