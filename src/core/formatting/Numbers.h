#pragma once

#include <concepts>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace zorna {

/// Numbers as the player's culture writes them.

/// A number in groups and rounded to the decimals: "1,234.50".
std::string ToStringWithCulture(double value, int decimals = 0);
std::string ToStringWithCulture(std::int64_t value);
template <std::integral T>
std::string ToStringWithCulture(T value) {
    return ToStringWithCulture(static_cast<std::int64_t>(value));
}
/// A number without groups, with as many decimals as it has: "1234.5".
std::string ToPlainStringWithCulture(double value);
std::string ToPlainStringWithCulture(float value);

/// A share of a hundred, as the player's language writes it: "20 %", "%20".
std::string ToPercentWithCulture(double value);

/// Reads a whole number, grouped or not. A blank text is 0.
std::optional<std::int64_t> TryParseLongWithCulture(std::string_view text);

/// Reads plain digits, in any culture; a sign before them and white space around them are allowed.
std::optional<std::int64_t> ParseWholeNumber(std::string_view text);

/// Rounds down to so many decimals.
double Floor(double value, int decimalPlaces);

/// Cuts the number down to the digits and shortens what lies above 100,000: "1.23M".
std::string FormatNumberAbbreviated(double number, bool showDecimal = true, int digitCount = 0);

/// A number from 1 to 3999 in Roman numerals: "MCMXCIV". Any other raises `std::invalid_argument`.
std::string IntToRoman(int number);

/// The number of unread messages in plain digits; beyond the threshold "99+".
std::string GetMessageUnreadCountAbbreviated(std::int64_t count, std::int64_t threshold = 99);

}  // namespace zorna
