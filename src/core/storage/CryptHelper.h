#pragma once

#include <string>
#include <string_view>

namespace zorna::CryptHelper {

/// The digest as 32 hexadecimal digits in capitals. It names files; it protects nothing.
std::string Md5(std::string_view input);

}  // namespace zorna::CryptHelper
