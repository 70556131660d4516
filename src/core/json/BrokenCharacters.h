#pragma once

#include <string>
#include <string_view>

namespace zorna {

/// A JSON text with a replacement character in the place of everything in it that is no character: bytes that are no
/// UTF-8, halves of surrogate pairs.
std::string ReplaceBrokenCharacters(std::string_view json);

}  // namespace zorna
