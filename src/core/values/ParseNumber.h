#pragma once

#include <charconv>
#include <concepts>
#include <optional>
#include <string_view>

namespace zorna {

/// The number that a whole text is, as programs write them; nothing for any other text, or if it is too large.
template <std::integral Number>
std::optional<Number> ParseNumber(std::string_view text, int base = 10) {
    Number number{};
    const char* const end = text.data() + text.size();
    const auto read = std::from_chars(text.data(), end, number, base);
    return read.ec == std::errc() && read.ptr == end ? std::optional(number) : std::nullopt;
}
template <std::same_as<double>>
std::optional<double> ParseNumber(std::string_view text);
template <>
std::optional<double> ParseNumber<double>(std::string_view text);

}  // namespace zorna
