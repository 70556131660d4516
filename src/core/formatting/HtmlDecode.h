#pragma once

#include <string>
#include <string_view>

namespace zorna {

/// Replaces HTML's character references, such as "&amp;", "&#39;" and "&#x27;", with their characters. What only looks
/// like one stays.
std::string HtmlDecode(std::string_view text);

}  // namespace zorna
