#include "core/formatting/RegExReplace.h"

#include <QRegularExpression>
#include <stdexcept>

namespace zorna {

std::string RegExReplace(const std::string& input, const std::string& pattern, const std::string& replacement) {
    return RegExReplace(input, pattern, std::vector{replacement});
}

std::string RegExReplace(
    const std::string& input, const std::string& pattern, const std::vector<std::string>& replacements) {
    const QRegularExpression expression(
        QString::fromStdString(pattern), QRegularExpression::UseUnicodePropertiesOption);
    if (!expression.isValid()) {
        throw std::invalid_argument(pattern + ": " + expression.errorString().toStdString());
    }
    const QString source = QString::fromStdString(input);
    QString replaced;
    qsizetype end = 0;
    std::size_t count = 0;
    for (auto matches = expression.globalMatch(source); matches.hasNext();) {
        if (replacements.empty()) {
            throw std::invalid_argument("there is nothing to replace the matches with");
        }
        const auto match = matches.next();
        replaced += source.mid(end, match.capturedStart() - end);
        replaced += QString::fromStdString(replacements[count++ % replacements.size()]);
        end = match.capturedEnd();
    }
    return (replaced + source.mid(end)).toStdString();
}

}  // namespace zorna
