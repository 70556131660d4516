#pragma once

#include <QString>
#include <concepts>
#include <string_view>

#include "core/formatting/Numbers.h"

namespace zorna {

inline QString ToText(std::string_view text) { return QString::fromUtf8(text.data(), qsizetype(text.size())); }
/// A number in groups, as the player's culture writes it: "1,234".
template <std::integral T>
QString ToText(T number) {
    return ToText(ToStringWithCulture(number));
}
/// A number that is shortened where it is long: "1.23M".
inline QString ToShortText(std::int64_t number) { return ToText(FormatNumberAbbreviated(static_cast<double>(number))); }

}  // namespace zorna
