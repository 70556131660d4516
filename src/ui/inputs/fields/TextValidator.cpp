#include "ui/inputs/fields/TextValidator.h"

#include "core/formatting/CultureFormats.h"

namespace zorna::TextValidator {
namespace {

bool IsPartOfNumber(QChar character) {
    static const QString signs = QStringLiteral("-\u2212+");
    const QString separator = QString::fromStdString(CurrentFormats().groupSeparator);
    // Where a blank groups the digits, each kind of blank does.
    return character.isDigit() || signs.contains(character) || separator.contains(character) ||
           (character.isSpace() && separator.front().isSpace());
}

}  // namespace

QValidator::State WholeNumber::validate(QString& text, int& caret) const {
    const auto first =
        std::ranges::find_if(text, [](QChar character) { return IsPartOfNumber(character) && !character.isSpace(); });
    const auto behind = std::ranges::find_if_not(first, text.end(), IsPartOfNumber);
    // A text with a second number in it is refused, as "1.5" is not 15.
    if (std::any_of(behind, text.end(), [](QChar character) { return character.isDigit(); })) {
        return Invalid;
    }
    const auto begin = static_cast<int>(first - text.begin());
    text = text.mid(begin, behind - first).trimmed();
    caret = std::clamp(caret - begin, 0, static_cast<int>(text.size()));
    return Acceptable;
}

}  // namespace zorna::TextValidator

#include "moc_TextValidator.cpp"
