#include "core/values/ParseNumber.h"

#include <QByteArrayView>

#include "core/collections/Texts.h"

namespace zorna {

// On phones, the standard library reads whole numbers only. Qt passes over blanks and a plus.
template <>
std::optional<double> ParseNumber<double>(std::string_view text) {
    bool isNumber = false;
    const double number = QByteArrayView(text).toDouble(&isNumber);
    return isNumber && text == Trim(text) && !text.starts_with('+') ? std::optional(number) : std::nullopt;
}

}  // namespace zorna
