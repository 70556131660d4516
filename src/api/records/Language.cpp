#include "api/records/Language.h"

#include <fmt/format.h>

#include <QLocale>
#include <algorithm>

#include "core/localization/ILocalizationProvider.h"

namespace zorna {
namespace {

/// The server's code of a whole culture, else of its language.
constexpr Language::Codes kWmCodes[] = {{"br", "pt-BR"}, {"mx", "es-MX"}, {"us", "en-US"}, {"gr", "el"}, {"si", "sl"},
    {"tw", "zh"}, {"cz", "cs"}, {"se", "sv"}, {"dk", "da"}, {"jp", "ja"}, {"sk", "sk"}, {"en", "en"}, {"pl", "pl"},
    {"es", "es"}, {"it", "it"}, {"tr", "tr"}, {"ru", "ru"}, {"hu", "hu"}, {"hr", "hr"}, {"fr", "fr"}, {"de", "de"},
    {"fi", "fi"}, {"ar", "ar"}, {"pt", "pt"}, {"nl", "nl"}, {"ro", "ro"}};

}  // namespace

const std::array<Language::Codes, 25> Language::SupportedLanguages{{
    {"br", "pt-BR"},
    {"cz", "cs-CZ"},
    {"de", "de-DE"},
    {"dk", "da-DK"},
    {"en", "en-GB"},
    {"es", "es-ES"},
    {"fi", "fi-FI"},
    {"fr", "fr-FR"},
    {"gr", "el-GR"},
    {"hr", "hr-HR"},
    {"hu", "hu-HU"},
    {"it", "it-IT"},
    {"jp", "ja-JP"},
    {"mx", "es-MX"},
    {"nl", "nl-NL"},
    {"pl", "pl-PL"},
    {"pt", "pt-PT"},
    {"ro", "ro-RO"},
    {"ru", "ru-RU"},
    {"se", "sv-SE"},
    {"si", "sl-SI"},
    {"sk", "sk-SK"},
    {"tr", "tr-TR"},
    {"tw", "zh-TW"},
    {"us", "en-US"},
}};

Language Language::FromWmCode(std::string_view code) {
    const auto found = std::ranges::find(SupportedLanguages, code, &Codes::wmCode);
    return found != SupportedLanguages.end() ? FromIsoCode(found->isoCode) : Language();
}

std::string Language::GetWmLanguage() const {
    const auto found = std::ranges::find_if(
        kWmCodes, [&](const Codes& row) { return row.isoCode == m_isoCode || row.isoCode == m_isoCode.substr(0, 2); });
    return found != std::end(kWmCodes) ? std::string(found->wmCode) : "";
}

QLocale Language::GetCultureInfo() const {
    return m_isoCode.empty() ? QLocale::c() : QLocale(QString::fromStdString(m_isoCode));
}

std::string Language::FlagSprite() const {
    std::string name = GetWmLanguage();
    std::ranges::transform(name, name.begin(), [](char c) { return static_cast<char>(c - 'a' + 'A'); });
    return name == "EN" ? "GB" : name;
}

std::string Language::GetFlag() const {
    const std::string name = FlagSprite();
    return name.empty() ? name : fmt::format("<sprite name={}>", name);
}

std::string Language::GetCountry(const ILocalizationProvider& texts) const {
    return texts.LocalizeKey("Locale." + m_isoCode);
}

}  // namespace zorna
