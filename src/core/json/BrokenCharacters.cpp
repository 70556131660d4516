#include "core/json/BrokenCharacters.h"

#include <QStringDecoder>
#include <optional>

#include "core/values/ParseNumber.h"

namespace zorna {
namespace {

constexpr std::string_view kReplacement = "\\ufffd";
constexpr std::size_t kEscapeLength = 6;

/// The number of an escape such as "\u00e9" at this place.
std::optional<char16_t> EscapedAt(std::string_view json, std::size_t place) {
    const std::string_view escape = json.substr(std::min(place, json.size()), kEscapeLength);
    if (escape.size() < kEscapeLength || !escape.starts_with("\\u")) {
        return {};
    }
    return ParseNumber<std::uint16_t>(escape.substr(2), 16);
}

std::string ReplaceHalfPairs(std::string_view json) {
    std::string whole;
    whole.reserve(json.size());
    std::size_t place = 0;
    while (place < json.size()) {
        const std::size_t escape = std::min(json.find('\\', place), json.size());
        whole += json.substr(place, escape - place);
        const auto first = EscapedAt(json, escape);
        const auto second = EscapedAt(json, escape + kEscapeLength);
        // Any escape but "\u" has two characters.
        std::size_t length = first ? kEscapeLength : 2;
        if (first && QChar::isHighSurrogate(*first) && second && QChar::isLowSurrogate(*second)) {
            length = 2 * kEscapeLength;
        } else if (first && QChar::isSurrogate(*first)) {
            whole += kReplacement;
            place = escape + length;
            continue;
        }
        whole += json.substr(escape, length);
        place = escape + length;
    }
    return whole;
}

}  // namespace

std::string ReplaceBrokenCharacters(std::string_view json) {
    QStringDecoder decoder(QStringDecoder::Utf8);
    const QString text = decoder(QByteArrayView(json.data(), static_cast<qsizetype>(json.size())));
    return ReplaceHalfPairs(decoder.hasError() ? text.toStdString() : std::string(json));
}

}  // namespace zorna
