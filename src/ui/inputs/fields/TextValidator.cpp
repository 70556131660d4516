#include "ui/inputs/fields/TextValidator.h"

#include "core/formatting/CultureFormats.h"

namespace zorna::TextValidator {
namespace {

bool IsAlphanumericOrSpace(char32_t character) {
    // An accent may follow its letter as a character of its own.
    return QChar::isLetterOrNumber(character) || QChar::isSpace(character) || QChar::isMark(character);
}

bool IsPartOfNumber(QChar character) {
    static const QString signs = QStringLiteral("-\u2212+");
    return character.isDigit() || character.isSpace() || signs.contains(character) ||
           QString::fromStdString(CurrentFormats().groupSeparator).contains(character);
}

}  // namespace

QValidator::State AlphanumericWithSpaces::validate(QString& text, int& caret) const {
    QString kept;
    qsizetype keptBeforeCaret = 0;
    qsizetype position = 0;
    for (const uint character : text.toUcs4()) {
        const qsizetype size = QChar::requiresSurrogates(character) ? 2 : 1;
        if (IsAlphanumericOrSpace(character)) {
            kept += text.mid(position, size);
            keptBeforeCaret += position < caret ? size : 0;
        }
        position += size;
    }
    text = kept;
    caret = static_cast<int>(keptBeforeCaret);
    return Acceptable;
}

QValidator::State WholeNumber::validate(QString& text, int& caret) const {
    const auto first = std::ranges::find_if(text, IsPartOfNumber);
    const auto behind = std::ranges::find_if_not(first, text.end(), IsPartOfNumber);
    // "1.5" is not 15.
    if (std::any_of(behind, text.end(), [](QChar character) { return character.isDigit(); })) {
        return Invalid;
    }
    const auto begin = static_cast<int>(first - text.begin());
    text = text.mid(begin, behind - first);
    caret = std::clamp(caret - begin, 0, static_cast<int>(text.size()));
    return Acceptable;
}

}  // namespace zorna::TextValidator

#include "moc_TextValidator.cpp"
