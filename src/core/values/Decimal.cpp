#include "core/values/Decimal.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <limits>

#include "core/values/ParseNumber.h"

namespace zorna {
namespace {

__extension__ using Int = __int128;

constexpr int kMostDigits = 28;

constexpr Int TenTo(int exponent) {
    Int power = 1;
    for (; exponent > 0; --exponent) {
        power *= 10;
    }
    return power;
}
constexpr Int kEnd = TenTo(kMostDigits);
constexpr Int kHalf = TenTo(kMostDigits / 2);

Int Magnitude(Int number) { return number < 0 ? -number : number; }

}  // namespace

/// A number that loses its last digits until the rest fits. `High` counts what does not fit in any number of the
/// machine.
struct Decimal::Shortened {
    Int High = 0;
    Int Low = 0;
    int Scale = 0;
    /// The digit that was cut off last, and whether anything but zeros stood behind it.
    int Cut = 0;
    bool IsMore = false;

    void CutLast() {
        IsMore = IsMore || Cut != 0;
        Cut = static_cast<int>(Low % 10);
        Low = Low / 10 + High % 10 * (kEnd / 10);
        High /= 10;
        --Scale;
    }
    Decimal Fit(bool isNegative) {
        while (High > 0 || Low >= kEnd || Scale > kMostDigits) {
            if (Scale == 0) {
                // The number is larger than anything that can be counted, so it becomes the largest there is.
                return {isNegative ? 1 - kEnd : kEnd - 1, 0};
            }
            CutLast();
        }
        Round();
        return {isNegative ? -Low : Low, Scale};
    }
    void Round() {
        if (Cut > 5 || (Cut == 5 && (IsMore || Low % 2 == 1))) {
            ++Low;
        }
        Cut = 0;
        IsMore = false;
    }
};

std::optional<Decimal> Decimal::TryParse(std::string_view text) {
    const bool isNegative = text.starts_with('-');
    text.remove_prefix(isNegative ? 1 : 0);
    Shortened read;
    bool hasDigits = false;
    bool isFraction = false;
    int exponent = 0;
    for (std::size_t at = 0; at < text.size(); ++at) {
        const char letter = text[at];
        if (letter >= '0' && letter <= '9') {
            hasDigits = true;
            if (read.Low < kEnd) {
                read.Low = read.Low * 10 + (letter - '0');
                read.Scale += isFraction ? 1 : 0;
            } else {
                read.IsMore = read.IsMore || letter != '0';
                read.Scale -= isFraction ? 0 : 1;
            }
        } else if (letter == '.' && !isFraction) {
            isFraction = true;
        } else if ((letter == 'e' || letter == 'E') && hasDigits) {
            const auto power = ParseNumber<int>(text.substr(at + (text.substr(at + 1).starts_with('+') ? 2 : 1)));
            if (!power) {
                return std::nullopt;
            }
            exponent = *power;
            break;
        } else {
            return std::nullopt;
        }
    }
    if (!hasDigits) {
        return std::nullopt;
    }
    // With a larger exponent than this no digit is left, or nothing fits.
    read.Scale -= std::clamp(exponent, -4 * kMostDigits, 4 * kMostDigits);
    for (; read.Scale < 0 && read.Low != 0 && read.Low < kEnd; ++read.Scale) {
        read.Low *= 10;
    }
    read.Scale = std::max(read.Scale, 0);
    return read.Fit(isNegative);
}

Decimal Decimal::From(double number) {
    return std::isfinite(number) ? TryParse(fmt::format("{:.15g}", number)).value_or(0) : Decimal();
}

Decimal operator+(const Decimal& left, const Decimal& right) {
    // Where both numbers together have too many digits, the finer one loses its last ones.
    Decimal::Shortened one{.Low = Magnitude(left.m_digits), .Scale = left.m_scale};
    Decimal::Shortened other{.Low = Magnitude(right.m_digits), .Scale = right.m_scale};
    Decimal::Shortened& coarse = one.Scale < other.Scale ? one : other;
    Decimal::Shortened& fine = one.Scale < other.Scale ? other : one;
    for (; coarse.Scale < fine.Scale && coarse.Low < kEnd; ++coarse.Scale) {
        coarse.Low *= 10;
    }
    while (fine.Scale > coarse.Scale) {
        fine.CutLast();
    }
    fine.Round();
    const Int sum = (left.m_digits < 0 ? -one.Low : one.Low) + (right.m_digits < 0 ? -other.Low : other.Low);
    return Decimal::Shortened{.Low = Magnitude(sum), .Scale = fine.Scale}.Fit(sum < 0);
}

Decimal operator*(const Decimal& left, const Decimal& right) {
    const Int a = Magnitude(left.m_digits);
    const Int b = Magnitude(right.m_digits);
    const Int middle = (a / kHalf) * (b % kHalf) + (a % kHalf) * (b / kHalf);
    const Int low = middle % kHalf * kHalf + (a % kHalf) * (b % kHalf);
    return Decimal::Shortened{.High = (a / kHalf) * (b / kHalf) + middle / kHalf + low / kEnd,
        .Low = low % kEnd,
        .Scale = left.m_scale + right.m_scale}
        .Fit((left.m_digits < 0) != (right.m_digits < 0));
}

Decimal operator/(const Decimal& left, const Decimal& right) {
    const Int divisor = Magnitude(right.m_digits);
    const bool isNegative = (left.m_digits < 0) != (right.m_digits < 0);
    if (divisor == 0) {
        return 0;
    }
    Int rest = Magnitude(left.m_digits);
    Decimal::Shortened quotient{.Low = rest / divisor, .Scale = left.m_scale - right.m_scale};
    rest %= divisor;
    while (quotient.Scale < 0 || (rest != 0 && quotient.Low < kEnd && quotient.Scale <= kMostDigits)) {
        if (quotient.Low >= kEnd) {
            return {isNegative ? 1 - kEnd : kEnd - 1, 0};
        }
        rest *= 10;
        quotient.Low = quotient.Low * 10 + rest / divisor;
        rest %= divisor;
        ++quotient.Scale;
    }
    quotient.IsMore = rest != 0;
    return quotient.Fit(isNegative);
}

std::strong_ordering Decimal::operator<=>(const Decimal& other) const { return (*this - other).m_digits <=> Digits(0); }

std::int64_t Decimal::ToWhole(bool isRounded) const {
    constexpr Digits kLargest = std::numeric_limits<std::int64_t>::max();
    const Digits one = TenTo(m_scale);
    const Digits whole = Magnitude(m_digits) / one;
    const Digits rest = Magnitude(m_digits) % one;
    const Digits nearest = whole + (isRounded && 2 * rest >= one ? 1 : 0);
    return static_cast<std::int64_t>(std::min(nearest, kLargest)) * (m_digits < 0 ? -1 : 1);
}

double Decimal::ToDouble() const { return ParseNumber<double>(ToString()).value_or(0); }

std::string Decimal::ToString() const {
    std::string digits;
    for (Digits left = Magnitude(m_digits); left != 0 || static_cast<int>(digits.size()) <= m_scale; left /= 10) {
        digits.insert(digits.begin(), static_cast<char>('0' + static_cast<int>(left % 10)));
    }
    if (m_scale > 0) {
        digits.insert(digits.end() - m_scale, '.');
        digits.erase(digits.find_last_not_of('0') + 1);
        digits.erase(digits.ends_with('.') ? digits.size() - 1 : digits.size());
    }
    return (m_digits < 0 ? "-" : "") + digits;
}

bool JsonForm<Decimal>::Read(JsonNode node, Decimal& value) {
    const auto read = Decimal::TryParse(node.Kind() == JsonKind::Text ? TextOf(node) : node.ToJson());
    value = read.value_or(value);
    return read.has_value() || JsonMismatch("a number");
}

}  // namespace zorna
