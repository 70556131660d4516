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
#include "core/results/ApiError.h"

namespace zorna {
namespace {

constexpr const char* kFolder = ":/words";
constexpr const char* kEnglish = "en-GB";
constexpr std::string_view kAssignment = " = ";
constexpr std::string_view kNameCharacters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789_";

/// One language's lines, read once. Keys and texts lie in the program itself.
class WordTable {
public:
    explicit WordTable(const std::string& language) {
        Add(QResource(QString::fromStdString(fmt::format("{}/{}.txt", kFolder, language))).uncompressedData());
    }

    /// Of two texts for a key, the one that came last holds.
    void Add(QByteArray lines) {
        const QByteArray& kept = m_lines.emplace_back(std::move(lines));
        std::string_view rest(kept.data(), static_cast<std::size_t>(kept.size()));
        m_texts.reserve(m_texts.size() + static_cast<std::size_t>(CountOf(rest, '\n')));
        while (!rest.empty()) {
            const std::string_view line = rest.substr(0, rest.find('\n'));
            rest.remove_prefix(std::min(line.size() + 1, rest.size()));
            const std::size_t assignment = line.find(kAssignment);
            if (assignment != std::string_view::npos && !line.starts_with('#')) {
                m_texts[line.substr(0, assignment)] = line.substr(assignment + kAssignment.size());
            }
        }
    }

    const std::string_view* Find(std::string_view key) const {
        const auto found = m_texts.find(key);
        return found != m_texts.end() ? &found->second : nullptr;
    }

private:
    std::deque<QByteArray> m_lines;
    std::unordered_map<std::string_view, std::string_view> m_texts;
};

WordTable& TableOf(const std::string& language) {
    static std::map<std::string, WordTable> tables;
    return tables.try_emplace(language, language).first->second;
}

const std::string_view* FindText(const std::string& language, std::string_view key) {
    return TableOf(language).Find(key);
}

const std::string_view* FindText(std::string_view key) {
    const std::string_view* text = FindText(WordTables::SelectedLanguage().Value(), key);
    return text != nullptr ? text : FindText(kEnglish, key);
}

std::string ToText(const TextParameter& parameter) {
    if (const auto* text = std::get_if<std::string>(&parameter)) {
        return *text;
    }
    const auto* number = std::get_if<std::int64_t>(&parameter);
    return number != nullptr ? std::to_string(*number) : ToPlainStringWithCulture(std::get<double>(parameter));
}

/// What fills a placeholder; nothing when it has no parameter.
std::string Fill(std::string_view name, const TextParameters& parameters, const NamedParameters& namedParameters) {
    if (const auto index = ParseWholeNumber(name)) {
        const auto position = static_cast<std::size_t>(*index);
        return position < parameters.size() ? ToText(parameters[position]) : "";
    }
    const auto named = std::ranges::find(namedParameters, name, &NamedParameters::value_type::first);
    return named != namedParameters.end() ? ToText(named->second) : "";
}

/// "FLEET_LIMIT": how servers and the client name what went wrong.
bool IsFailureName(std::string_view key) {
    return key.find('_') != std::string_view::npos &&
           key.find_first_not_of("ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789_") == std::string_view::npos;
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
    std::string text;
    while (!pattern.empty()) {
        const std::size_t plain = std::min(pattern.find_first_of("{\\"), pattern.size());
        text += pattern.substr(0, plain);
        pattern.remove_prefix(plain);
        const std::size_t end = pattern.find_first_not_of(kNameCharacters, 1);
        if (pattern.starts_with("\\n")) {
            text += '\n';
            pattern.remove_prefix(2);
        } else if (pattern.starts_with('{') && end > 1 && end != std::string_view::npos && pattern[end] == '}') {
            text += Fill(pattern.substr(1, end - 1), parameters, namedParameters);
            pattern.remove_prefix(end + 1);
        } else if (!pattern.empty()) {
            text += pattern.front();
            pattern.remove_prefix(1);
        }
    }
    return text;
}

std::string WordTables::Text(
    std::string_view key, const TextParameters& parameters, const NamedParameters& namedParameters) {
    if (const std::string_view* pattern = FindText(key)) {
        return FillIn(*pattern, parameters, namedParameters);
    }
    return IsFailureName(key) ? fmt::format("{} ({})", Text(kUnknownErrorKey), key) : std::string(key);
}

}  // namespace zorna
