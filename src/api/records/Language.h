#pragma once

#include <array>
#include <string>
#include <string_view>
#include <utility>

class QLocale;

namespace zorna {

class ILocalizationProvider;

/// A language by the name of its culture, such as "en-GB"; the game servers have codes of their own for them.
class Language {
public:
    struct Codes {
        std::string_view wmCode;
        std::string_view isoCode;
    };
    static const std::array<Codes, 25> SupportedLanguages;

    Language() = default;
    explicit Language(std::string isoCode)
        : m_isoCode(std::move(isoCode)) {}
    /// Without a culture when the server's code is not known.
    static Language FromWmCode(std::string_view code);
    static Language FromIsoCode(std::string_view code) { return Language(std::string(code)); }

    const std::string& GetIsoCode() const { return m_isoCode; }
    /// The server's code; empty for a language that has none.
    std::string GetWmLanguage() const;
    /// The flag's picture and its tag; empty for a language without one.
    std::string FlagSprite() const;
    std::string GetFlag() const;
    /// How the language writes numbers and dates. Without a language, they follow no culture in particular.
    QLocale GetCultureInfo() const;
    std::string GetCountry(const ILocalizationProvider& texts) const;

    bool operator==(const Language&) const = default;

private:
    std::string m_isoCode;
};

}  // namespace zorna
