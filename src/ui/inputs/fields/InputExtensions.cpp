#include "ui/inputs/fields/InputExtensions.h"

#include <QRegularExpression>

#include "ui/inputs/fields/PlainInput.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {
namespace {

constexpr qsizetype kShortestPassword = 10;

bool Fits(const PlainInput& input, const PropertySetting& setting) {
    const std::string text = input.GetValue();
    return (setting.AllowEmpty || input.HasValue()) && (!setting.ValidateEmail || IsMailAddress(text)) &&
           (!setting.ValidatePassword || IsStrongPassword(text));
}

}  // namespace

bool InputExtensions::Validate(const MarkedInputs& inputs) {
    for (const auto& [input, setting] : inputs) {
        auto* plain = qobject_cast<PlainInput*>(input);
        if (plain != nullptr && !Fits(*plain, setting)) {
            plain->SetError(std::string(setting.ValidationErrorLocaKey));
            plain->ResetErrorOnce([plain, setting] { return Fits(*plain, setting); });
            return false;
        }
    }
    return true;
}

void InputExtensions::ResetInputFields(const MarkedInputs& inputs) {
    for (const MarkedInput& marked : inputs) {
        marked.Input->Reset();
    }
}

bool IsMailAddress(std::string_view text) {
    // The part before the "@" is words between dots, or one quoted text; the part behind it is the name of a host, or
    // an address in brackets.
    static const QRegularExpression address(
        R"(^(?:[^\s\p{C}()<>\[\]:;@\\,."]+(?:\.[^\s\p{C}()<>\[\]:;@\\,."]+)*|"(?:[^"\\\p{C}]|\\.)*")@)"
        R"((?:[\p{L}\p{N}\p{M}_-]+(?:\.[\p{L}\p{N}\p{M}_-]+)*|\[[^\[\]\\\s]+\])$)",
        QRegularExpression::UseUnicodePropertiesOption | QRegularExpression::DontCaptureOption);
    return address.match(ToText(text).trimmed()).hasMatch();
}

bool IsStrongPassword(std::string_view text) {
    const QString password = ToText(text);
    const QList<uint> characters = password.toUcs4();
    const auto hasAny = [&](bool (*isKind)(char32_t)) { return std::ranges::any_of(characters, isKind); };
    return password.size() >= kShortestPassword && hasAny(&QChar::isUpper) && hasAny(&QChar::isLower) &&
           hasAny(&QChar::isNumber);
}

}  // namespace zorna
