#include "account/screens/lobby/universes/ServerLooks.h"

#include <QLocale>

#include "core/localization/WordTables.h"

namespace zorna {
namespace {

std::string TextOr(const std::string& key, const std::string& otherwise) {
    const std::string text = WordTables::Text(key);
    return text == key ? otherwise : text;
}

}  // namespace

std::string NameOfServerCategory(const std::string& category) {
    return TextOr("GameAccountPanel." + category, category);
}

std::string NameOfLanguage(const std::string& locale) {
    const QString ownName = QLocale(QString::fromStdString(locale)).nativeLanguageName();
    return TextOr("Locale." + locale, ownName.isEmpty() ? locale : ownName.toStdString());
}

}  // namespace zorna
