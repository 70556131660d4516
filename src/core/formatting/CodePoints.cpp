#include "core/formatting/CodePoints.h"

#include <QString>

namespace zorna {

std::string CharacterFromCodePoint(std::int64_t codePoint) {
    const auto character = static_cast<char32_t>(codePoint);
    const bool isValid = codePoint > 0 && codePoint <= QChar::LastValidCodePoint && !QChar::isSurrogate(character);
    return isValid ? QString::fromUcs4(&character, 1).toStdString() : "";
}

}  // namespace zorna
