#include "core/formatting/Numbers.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "core/collections/Texts.h"
#include "core/formatting/CultureFormats.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/values/ParseNumber.h"

namespace zorna {
namespace {

/// Beyond this number a double has no decimals left.
constexpr double kLastExact = 1LL << 53;

constexpr std::string_view kSpaces[] = {" ", "\u00A0", "\u202F"};

struct Abbreviation {
    double above;
    double unit;
    int decimals;
    std::string_view key;
};
constexpr Abbreviation kAbbreviations[] = {
    {1e9, 1e9, 3, "General.Number.Abbreviation.Billion"},
    {1e6, 1e6, 2, "General.Number.Abbreviation.Million"},
    {1e5, 1e3, 1, "General.Number.Abbreviation.Thousand"},
};

/// Puts the culture's signs into a number such as "-1234.5". QLocale can't be asked: it groups Spanish, Polish and
/// Portuguese millions as "1234.567".
std::string WithCultureSigns(std::string_view number, bool isGrouped) {
    const CultureFormats& culture = CurrentFormats();
    std::string text;
    if (number.starts_with('-')) {
        number.remove_prefix(1);
        text = culture.negativeSign;
    }
    const std::size_t wholeDigits = std::min(number.find('.'), number.size());
    for (std::size_t i = 0; i < wholeDigits; ++i) {
        if (isGrouped && i > 0 && (wholeDigits - i) % 3 == 0) {
            text += culture.groupSeparator;
        }
        text += number[i];
    }
    if (wholeDigits < number.size()) {
        text.append(culture.decimalPoint).append(number.substr(wholeDigits + 1));
    }
    return text;
}

/// Rounds a number. Halves go away from zero, and what rounds to zero has no sign.
double Round(double value, int decimals) {
    const double scale = std::pow(10, decimals);
    return (std::abs(value * scale) < kLastExact ? std::round(value * scale) / scale : value) + 0.0;
}

bool TakePrefix(std::string_view& text, std::string_view prefix) {
    const bool isThere = text.starts_with(prefix);
    text.remove_prefix(isThere ? prefix.size() : 0);
    return isThere;
}

bool StartsWithDigit(std::string_view text) { return !text.empty() && text.front() >= '0' && text.front() <= '9'; }

/// Takes a typed space as a group separator: keyboards have only the plain one, also where the culture groups with
/// another.
bool TakeTypedSpace(std::string_view& text, const CultureFormats& culture) {
    if (std::ranges::find(kSpaces, culture.groupSeparator) == std::end(kSpaces)) {
        return false;
    }
    return std::ranges::any_of(kSpaces, [&](std::string_view space) { return TakePrefix(text, space); });
}

}  // namespace

std::string ToStringWithCulture(double value, int decimals) {
    return WithCultureSigns(fmt::format("{:.{}f}", Round(value, decimals), decimals), true);
}

std::string ToStringWithCulture(std::int64_t value) { return WithCultureSigns({fmt::format_int(value).c_str()}, true); }

std::string ToPlainStringWithCulture(double value) { return WithCultureSigns(fmt::format("{}", value + 0.0), false); }

std::string ToPlainStringWithCulture(float value) { return WithCultureSigns(fmt::format("{}", value + 0.0F), false); }

std::optional<std::int64_t> TryParseLongWithCulture(std::string_view text) {
    if (IsBlank(text)) {
        return 0;
    }
    const CultureFormats& culture = CurrentFormats();
    std::string digits;
    if (TakePrefix(text, "-") || TakePrefix(text, culture.negativeSign)) {
        digits = "-";
    } else {
        TakePrefix(text, "+");
    }
    while (!text.empty()) {
        if (StartsWithDigit(text)) {
            digits += text.front();
            text.remove_prefix(1);
        } else if (!TakePrefix(text, culture.groupSeparator)) {
            const bool isAfterDigit = !digits.empty() && digits.back() != '-';
            if (!isAfterDigit || !TakeTypedSpace(text, culture) || !StartsWithDigit(text)) {
                return {};
            }
        }
    }
    return ParseWholeNumber(digits);
}

std::optional<std::int64_t> ParseWholeNumber(std::string_view text) {
    text = Trim(text);
    if (TakePrefix(text, "+") && !StartsWithDigit(text)) {
        return {};
    }
    return ParseNumber<std::int64_t>(text);
}

double Floor(double value, int decimalPlaces) {
    const double scale = std::pow(10, decimalPlaces);
    // A number with few decimals is not cut again: 0.29 * 100 is a little less than 29.
    const bool isCutAlready = std::round(value * scale) / scale == value;
    return isCutAlready ? value : std::floor(value * scale) / scale;
}

std::string FormatNumberAbbreviated(double number, bool showDecimal, int digitCount) {
    const double value = Floor(number, digitCount);
    const auto* const row = std::ranges::find_if(
        kAbbreviations, [&](const Abbreviation& abbreviation) { return std::abs(value) > abbreviation.above; });
    if (row == std::end(kAbbreviations)) {
        return showDecimal ? ToStringWithCulture(value, digitCount) : ToPlainStringWithCulture(value);
    }
    return ILocalizationProvider::Current().LocalizeKey(
        row->key, {ToStringWithCulture(value / row->unit, showDecimal ? row->decimals : 0)});
}

std::string ToPercentWithCulture(double value) {
    return ILocalizationProvider::Current().LocalizeKey("General.Number.Percent", {ToPlainStringWithCulture(value)});
}

std::string IntToRoman(int number) {
    if (number < 1 || number > 3999) {
        throw std::invalid_argument("The input value must be within the range of 1 to 3999.");
    }
    constexpr std::pair<int, const char*> kSigns[] = {{1000, "M"}, {900, "CM"}, {500, "D"}, {400, "CD"}, {100, "C"},
        {90, "XC"}, {50, "L"}, {40, "XL"}, {10, "X"}, {9, "IX"}, {5, "V"}, {4, "IV"}, {1, "I"}};
    std::string roman;
    for (const auto& [value, sign] : kSigns) {
        for (; number >= value; number -= value) {
            roman += sign;
        }
    }
    return roman;
}

std::string GetMessageUnreadCountAbbreviated(std::int64_t count, std::int64_t threshold) {
    return count > threshold ? fmt::format("{}+", threshold) : fmt::format("{}", count);
}

}  // namespace zorna
