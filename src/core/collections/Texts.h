#pragma once

#include <ranges>
#include <string>
#include <string_view>

namespace zorna {

/// Empty, or nothing but white space.
constexpr bool IsBlank(std::string_view text) {
    return text.find_first_not_of(" \t\n\v\f\r") == std::string_view::npos;
}

template <std::ranges::input_range R>
std::string StringJoin(R&& texts, std::string_view separator) {
    std::string joined;
    bool isFirst = true;
    for (const auto& text : texts) {
        if (!isFirst) {
            joined += separator;
        }
        isFirst = false;
        joined += text;
    }
    return joined;
}

}  // namespace zorna
