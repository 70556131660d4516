#include "core/localization/WordTables.h"

#include <fmt/format.h>

#include <QDir>
#include <QResource>
#include <algorithm>
#include <deque>
#include <map>
#include <unordered_map>

#include "core/collections/Texts.h"
#include "core/formatting/Culture.h"
#include "core/formatting/Numbers.h"
#include "core/localization/PluralForms.h"
#include "core/results/ApiError.h"

namespace zorna {
namespace {

constexpr const char* kFolder = ":/words";
constexpr const char* kEnglish = "en-GB";
/// The key under which a region's table names the one that has all other words.
constexpr std::string_view kBasedOn = "BasedOn";
constexpr std::string_view kAssignment = " = ";
constexpr std::string_view kNameCharacters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789_.";

/// One language's lines, read once. Keys and texts lie in the program itself.
class WordTable {
public:
    explicit WordTable(const std::string& language) {
        Add(QResource(QString::fromStdString(fmt::format("{}/{}.txt", kFolder, language))).uncompressedData());
    }

    /// Adds lines to the table. Of two texts for a key, the last one holds.
    void Add(QByteArray lines) {
        const QByteArray& kept = m_lines.emplace_back(std::move(lines));
        std::string_view rest(kept.data(), static_cast<std::size_t>(kept.size()));
        m_texts.reserve(m_texts.size() + static_cast<std::size_t>(CountOf(rest, '\n')));
        while (!rest.empty()) {
            const std::string_view line = rest.substr(0, rest.find('\n'));
            rest.remove_prefix(std::min(line.size() + 1, rest.size()));
            const std::size_t assignment = line.find(kAssignment);
            if (assignment != std::string_view::npos && !line.starts_with('#')) {
                m_longestKey = std::max(m_longestKey, assignment);
                m_texts[line.substr(0, assignment)] = line.substr(assignment + kAssignment.size());
            }
        }
    }

    const std::string_view* Find(std::string_view key) const {
        // The key may be a text that somebody wrote, and looking up all of a long one takes its time.
        const auto found = key.size() <= m_longestKey ? m_texts.find(key) : m_texts.end();
        return found != m_texts.end() ? &found->second : nullptr;
    }

private:
    std::deque<QByteArray> m_lines;
    std::unordered_map<std::string_view, std::string_view> m_texts;
    std::size_t m_longestKey = 0;
};

WordTable& TableOf(const std::string& language) {
    static std::map<std::string, WordTable> tables;
    return tables.try_emplace(language, language).first->second;
}

std::string ToText(const TextParameter& parameter) {
    if (const auto* text = std::get_if<std::string>(&parameter)) {
        return *text;
    }
    const auto* number = std::get_if<std::int64_t>(&parameter);
    return number != nullptr ? std::to_string(*number) : ToPlainStringWithCulture(std::get<double>(parameter));
}

/// The number that a parameter shows; nothing when it is not a whole one.
std::optional<std::int64_t> NumberIn(const TextParameter& parameter) {
    if (const auto* text = std::get_if<std::string>(&parameter)) {
        return text->empty() ? std::nullopt : TryParseLongWithCulture(*text);
    }
    const auto* number = std::get_if<std::int64_t>(&parameter);
    return number != nullptr ? std::optional(*number) : std::nullopt;
}

struct Filling {
    const TextParameters& Parameters;
    const NamedParameters& Named;
    std::string_view Language;

    const TextParameter* Find(std::string_view name) const {
        if (const auto index = ParseWholeNumber(name)) {
            const auto position = static_cast<std::size_t>(*index);
            return position < Parameters.size() ? &Parameters[position] : nullptr;
        }
        const auto named = std::ranges::find(Named, name, &NamedParameters::value_type::first);
        return named != Named.end() ? &named->second : nullptr;
    }

    /// What stands for "{0}", or for "{0|ship|ships}"; nothing without a parameter.
    std::string For(std::string_view placeholder) const {
        const std::size_t nameEnd = placeholder.find('|');
        const TextParameter* parameter = Find(placeholder.substr(0, nameEnd));
        if (parameter == nullptr || nameEnd == std::string_view::npos) {
            return parameter != nullptr ? ToText(*parameter) : "";
        }
        std::string_view forms = placeholder.substr(nameEnd + 1);
        const auto number = NumberIn(*parameter);
        std::size_t before = number ? PluralForms::PlaceOf(*number, Language) : PluralForms::CountIn(Language) - 1;
        for (; before > 0 && forms.find('|') != std::string_view::npos; --before) {
            forms.remove_prefix(forms.find('|') + 1);
        }
        return std::string(forms.substr(0, forms.find('|')));
    }
};

std::string Fill(std::string_view pattern, const Filling& filling) {
    std::string text;
    while (!pattern.empty()) {
        const std::size_t plain = std::min(pattern.find_first_of("{\\"), pattern.size());
        text += pattern.substr(0, plain);
        pattern.remove_prefix(plain);
        const std::size_t nameEnd = pattern.find_first_not_of(kNameCharacters, 1);
        const bool isNamed = pattern.starts_with('{') && nameEnd > 1 && nameEnd != std::string_view::npos;
        const std::size_t end = isNamed && pattern[nameEnd] == '|' ? pattern.find('}', nameEnd) : nameEnd;
        if (pattern.starts_with("\\n")) {
            text += '\n';
            pattern.remove_prefix(2);
        } else if (isNamed && end != std::string_view::npos && pattern[end] == '}') {
            text += filling.For(pattern.substr(1, end - 1));
            pattern.remove_prefix(end + 1);
        } else if (!pattern.empty()) {
            text += pattern.front();
            pattern.remove_prefix(1);
        }
    }
    return text;
}

/// "FLEET_LIMIT": how servers and the client name what went wrong.
bool IsFailureName(std::string_view key) {
    return key.find('_') != std::string_view::npos &&
           key.find_first_not_of("ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789_") == std::string_view::npos;
}

/// The tables that may have the texts of a language, best first.
std::vector<std::string> TablesFor(const std::string& language) {
    std::vector<std::string> tables{language};
    if (const std::string_view* whole = TableOf(language).Find(kBasedOn)) {
        tables.emplace_back(*whole);
    }
    if (tables.back() != kEnglish) {
        tables.emplace_back(kEnglish);
    }
    return tables;
}

ReactiveProperty<std::string>& Selected() {
    static ReactiveProperty<std::string> language(kEnglish);
    return language;
}

}  // namespace

const std::vector<std::string>& WordTables::Languages() {
    static const std::vector<std::string> languages = [] {
        std::vector<std::string> names;
        for (const QFileInfo& file : QDir(kFolder).entryInfoList(QDir::Files, QDir::Name)) {
            names.push_back(file.baseName().toStdString());
        }
        return names;
    }();
    return languages;
}

std::string WordTables::ClosestLanguage(const std::vector<std::string>& wishes) {
    for (const std::string& wish : wishes) {
        const auto isClose = [&](const std::string& language) {
            return GetLanguageFromLocale(language) == GetLanguageFromLocale(wish);
        };
        if (std::ranges::find(Languages(), wish) != Languages().end()) {
            return wish;
        }
        if (const auto close = std::ranges::find_if(Languages(), isClose); close != Languages().end()) {
            return *close;
        }
    }
    return kEnglish;
}

const ReactiveProperty<std::string>& WordTables::SelectedLanguage() { return Selected(); }

void WordTables::SelectLanguage(const std::string& language) {
    if (std::ranges::find(Languages(), language) != Languages().end()) {
        Culture::SetCurrent(language);
        Selected().SetValue(language);
    }
}

void WordTables::Renew(const std::string& language, std::string_view lines) {
    WordTable& table = TableOf(language);
    table = WordTable(language);
    table.Add(QByteArray(lines.data(), static_cast<qsizetype>(lines.size())));
}

std::string WordTables::FillIn(
    std::string_view pattern, const TextParameters& parameters, const NamedParameters& namedParameters) {
    return Fill(pattern, {parameters, namedParameters, SelectedLanguage().Value()});
}

bool WordTables::Has(std::string_view key) {
    return std::ranges::any_of(TablesFor(SelectedLanguage().Value()),
        [&](const std::string& language) { return TableOf(language).Find(key) != nullptr; });
}

std::string WordTables::Text(
    std::string_view key, const TextParameters& parameters, const NamedParameters& namedParameters) {
    for (const std::string& language : TablesFor(SelectedLanguage().Value())) {
        if (const std::string_view* pattern = TableOf(language).Find(key)) {
            return Fill(*pattern, {parameters, namedParameters, language});
        }
    }
    return IsFailureName(key) ? fmt::format("{} ({})", Text(kUnknownErrorKey), key) : std::string(key);
}

}  // namespace zorna
