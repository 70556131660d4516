#pragma once

#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "core/json/JsonForm.h"

namespace zorna {

/// A number as people write it: 1.3 is 1.3, so that rates and prices come out to the unit. It has 28 digits; what needs
/// more is rounded to the nearest, halves to the even one.
class Decimal {
public:
    Decimal() = default;
    Decimal(std::int64_t whole)
        : m_digits(whole) {}
    /// "-1.30" or "5e-3"; whatever the player's culture.
    static std::optional<Decimal> TryParse(std::string_view text);
    /// A decimal of the first 15 digits of a number, which is what that can hold for certain.
    static Decimal From(double number);

    friend Decimal operator+(const Decimal& left, const Decimal& right);
    friend Decimal operator-(const Decimal& left, const Decimal& right) { return left + -right; }
    friend Decimal operator*(const Decimal& left, const Decimal& right);
    /// What is divided by 0 is 0: nothing can be had at such a rate.
    friend Decimal operator/(const Decimal& left, const Decimal& right);
    Decimal operator-() const { return {-m_digits, m_scale}; }
    std::strong_ordering operator<=>(const Decimal& other) const;
    bool operator==(const Decimal& other) const { return (*this <=> other) == std::strong_ordering::equal; }

    // These give whole numbers, which end at the largest that there is.
    /// Leaves the decimals out.
    std::int64_t Truncated() const { return ToWhole(false); }
    /// Rounds to the nearest whole number; a half goes away from 0.
    std::int64_t Rounded() const { return ToWhole(true); }

    double ToDouble() const;
    /// "1.3", without zeros at the end.
    std::string ToString() const;

private:
    __extension__ using Digits = __int128;

    struct Shortened;

    Decimal(Digits digits, int scale)
        : m_digits(digits)
        , m_scale(scale) {}
    std::int64_t ToWhole(bool isRounded) const;

    Digits m_digits = 0;
    /// How many of the digits are decimals.
    int m_scale = 0;
};

template <>
struct JsonForm<Decimal> {
    static bool Read(JsonNode node, Decimal& value);
    static void Write(JsonWriter& writer, const Decimal& value) { writer.Raw(value.ToString()); }
};

}  // namespace zorna
