#include <fmt/format.h>
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <map>
#include <set>
#include <sstream>

#include "core/collections/Texts.h"
#include "core/formatting/Culture.h"
#include "core/localization/PluralForms.h"
#include "core/localization/WordTables.h"

namespace zorna {
namespace {

using testing::IsEmpty;
namespace fs = std::filesystem;

const fs::path kRoot = ZORNA_SOURCE_DIR;

std::string ReadFile(const fs::path& path) {
    std::ostringstream text;
    text << std::ifstream(path).rdbuf();
    return text.str();
}

/// Dotted names and the old names in capitals are keys wherever they stand; others are where they are said to be.
bool IsKey(std::string_view literal, std::string_view before) {
    // QML modules and the looks of modals have names of the same form.
    if (literal.empty() || literal.starts_with("Zorna.") || literal.find("Modal.") != std::string_view::npos) {
        return false;
    }
    // This names a place where the preferences keep something, not a text.
    if (before.ends_with("Key = ") && !before.ends_with("locaKey = ")) {
        return false;
    }
    const bool isName = literal.find_first_not_of("ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789_.") ==
                        std::string_view::npos;
    const std::size_t dot = literal.find('.');
    const bool isDotted = isName && dot != std::string_view::npos && std::isupper(literal.front()) != 0 &&
                          std::isupper(literal[std::min(dot + 1, literal.size() - 1)]) != 0;
    return isDotted || before.ends_with("locaKey = ") || before.ends_with("textKey: ") ||
           (isName && literal.back() != '_' &&
               (literal.starts_with("LOCA_") || literal.starts_with("LANG_") || literal.starts_with("PROMO_")));
}

/// "FLEET_LIMIT": servers name failures so, and the first name is the key of what the player reads.
bool IsFailureName(std::string_view literal) {
    return literal.find('_') != std::string_view::npos && literal.back() != '_' &&
           literal.find_first_not_of("ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789_") == std::string_view::npos;
}

std::set<std::string> KeysIn(std::string_view source, bool namesFailures) {
    std::set<std::string> keys;
    for (std::size_t begin = source.find('"'); begin != std::string_view::npos;) {
        const std::size_t line = source.rfind('\n', begin) + 1;
        const bool isComment = Trim(source.substr(line, begin - line)).starts_with("//");
        std::size_t end = begin + 1;
        while (end < source.size() && source[end] != '"' && source[end] != '\n') {
            end += source[end] == '\\' ? 2 : 1;
        }
        const std::string_view literal = source.substr(begin + 1, end - begin - 1);
        if (!isComment && (IsKey(literal, source.substr(0, begin)) || (namesFailures && IsFailureName(literal)))) {
            keys.emplace(literal);
        }
        begin = source.find('"', std::min(end + 1, source.size()));
    }
    return keys;
}

/// "{0{1" of a text with these placeholders, in whatever order.
std::string PlaceholdersOf(std::string_view text) {
    std::set<std::string> found;
    for (std::size_t begin = text.find('{'); begin != std::string_view::npos; begin = text.find('{', begin + 1)) {
        found.emplace(text.substr(begin, text.find_first_of("|}", begin) - begin));
    }
    std::string joined;
    for (const std::string& placeholder : found) {
        joined += placeholder;
    }
    return joined;
}

/// Words that stand beside numbers have as many forms as the language has.
bool HasAllForms(std::string_view text, std::string_view language) {
    for (std::size_t begin = text.find('{'); begin != std::string_view::npos; begin = text.find('{', begin + 1)) {
        const auto forms = CountOf(text.substr(begin, text.find('}', begin) - begin), '|');
        if (forms != 0 && forms != static_cast<std::ptrdiff_t>(PluralForms::CountIn(language))) {
            return false;
        }
    }
    return true;
}

using Texts = std::map<std::string, std::string>;

/// The lines of a language's own table.
Texts ReadTable(const std::string& language, std::vector<std::string>& faults) {
    Texts texts;
    std::istringstream lines(ReadFile(kRoot / "content/words" / (language + ".txt")));
    for (std::string line; std::getline(lines, line);) {
        const std::size_t assignment = line.find(" = ");
        if (line.starts_with('#')) {
            continue;
        }
        if (assignment == std::string::npos || assignment + 3 == line.size()) {
            faults.push_back(fmt::format("{} has a line without a text: {}", language, line));
        } else if (!texts.try_emplace(line.substr(0, assignment), line.substr(assignment + 3)).second) {
            faults.push_back(fmt::format("{} has two texts for {}", language, line.substr(0, assignment)));
        } else if (!HasAllForms(line, language)) {
            faults.push_back(fmt::format("{} lacks a form for some number: {}", language, line));
        }
    }
    return texts;
}

TEST(WordsTest, EveryKeyOfTheSourcesHasATextInEveryLanguage) {
    std::vector<std::string> faults;
    std::map<std::string, Texts> tables;
    for (const std::string& language : WordTables::Languages()) {
        tables[language] = ReadTable(language, faults);
    }
    const Texts& english = tables.at("en-GB");
    for (auto& [language, texts] : tables) {
        const auto whole = texts.find("BasedOn");
        if (whole != texts.end()) {
            const Texts base = tables.at(whole->second);
            texts.erase(whole);
            for (const auto& [key, text] : texts) {
                if (base.contains(key) && base.at(key) == text) {
                    faults.push_back(fmt::format("{} repeats its other table: {}", language, key));
                }
            }
            texts.insert(base.begin(), base.end());
        }
        std::string lacking;
        for (const auto& [key, text] : english) {
            if (!texts.contains(key)) {
                lacking += fmt::format("\n{} = {}", key, text);
            } else if (PlaceholdersOf(texts.at(key)) != PlaceholdersOf(text)) {
                faults.push_back(fmt::format("{} fills other placeholders in {}", language, key));
            }
        }
        if (!lacking.empty()) {
            faults.push_back(fmt::format("{} lacks these texts:{}\n", language, lacking));
        }
        for (const auto& [key, text] : texts) {
            if (!english.contains(key)) {
                faults.push_back(fmt::format("{} has a text that English lacks: {}", language, key));
            }
        }
    }
    for (const auto& file : fs::recursive_directory_iterator(kRoot / "src")) {
        const fs::path& path = file.path();
        const bool isSource = path.extension() == ".cpp" || path.extension() == ".h" || path.extension() == ".qml";
        const std::string name = fs::relative(path, kRoot).string();
        if (!isSource || name.find("/tests/") != std::string::npos) {
            continue;
        }
        const bool namesFailures = name.starts_with("src/api/") || name.starts_with("src/core/results/");
        for (const std::string& key : KeysIn(ReadFile(path), namesFailures)) {
            // A key that ends in a dot is the beginning of several, and so is one whose texts are numbered.
            const auto found = english.lower_bound(key);
            if (found == english.end() || !found->first.starts_with(key) ||
                (found->first != key && !key.ends_with('.') && std::isdigit(found->first[key.size()]) == 0)) {
                faults.push_back(fmt::format("{} uses a key without a text: {}", name, key));
            }
        }
    }
    EXPECT_THAT(faults, IsEmpty());
}

struct WordTablesTest : testing::Test {
    ~WordTablesTest() override { WordTables::SelectLanguage("en-GB"); }
};

TEST_F(WordTablesTest, FillsTheTextsOfTheSelectedLanguage) {
    EXPECT_EQ(WordTables::Text("General.Number.Abbreviation.Million", {"1.5"}), "1.5M");
    WordTables::SelectLanguage("de-DE");
    EXPECT_EQ(Culture::Current(), "de-DE");
    EXPECT_EQ(WordTables::Text("General.Number.Abbreviation.Million", {1.5}), "1,5M");
    EXPECT_EQ(WordTables::Text("ClassSelection.BuyButton.PayedText", {std::int64_t(1500)}), "Für 1500 aktivieren");
    WordTables::SelectLanguage("xx-XX");
    EXPECT_EQ(WordTables::SelectedLanguage().Value(), "de-DE");
    // The table of a region has only the words that differ.
    WordTables::SelectLanguage("en-US");
    EXPECT_EQ(WordTables::Text("BottomPanel.Defense"), "Defense");
    EXPECT_EQ(WordTables::Text("ACCOUNT_BANNED"), "Your account is banned");
}

TEST_F(WordTablesTest, GivesWordsTheFormOfTheirNumber) {
    const auto say = [](const TextParameter& number) {
        return WordTables::FillIn("{0} {0|ship|ships}, {1} {1|moon|moons}", {number, std::int64_t(1)});
    };
    EXPECT_EQ(say(std::int64_t(1)), "1 ship, 1 moon");
    EXPECT_EQ(say("0"), "0 ships, 1 moon");
    EXPECT_EQ(say("1,001"), "1,001 ships, 1 moon");
    EXPECT_EQ(say("1M"), "1M ships, 1 moon");
    EXPECT_EQ(say(1.5), "1.5 ships, 1 moon");
    EXPECT_EQ(WordTables::FillIn("{0|ship|ships}", {}), "");
}

TEST(PluralFormsTest, FollowTheRulesOfEachLanguage) {
    const std::vector<std::int64_t> numbers{0, 1, 2, 4, 5, 11, 12, 21, 22, 101, 102, 112, -1};
    const std::map<std::string, std::string> places{{"en-GB", "1011111111110"}, {"fr-FR", "0011111111110"},
        {"pt-BR", "0011111111110"}, {"pt-PT", "1011111111110"}, {"ja-JP", "0000000000000"}, {"cs-CZ", "2011222222220"},
        {"pl-PL", "2011222212120"}, {"ru-RU", "2011222010120"}, {"ro-RO", "1011111221110"}, {"sl-SI", "3012333330130"}};
    for (const auto& [language, expected] : places) {
        std::string found;
        for (const std::int64_t number : numbers) {
            found += std::to_string(PluralForms::PlaceOf(number, language));
        }
        EXPECT_EQ(found, expected) << language;
    }
}

TEST_F(WordTablesTest, SaysSomethingAboutEveryFailure) {
    EXPECT_EQ(WordTables::Text("E_NEVER_HEARD_OF"), "Something went wrong (E_NEVER_HEARD_OF)");
    EXPECT_EQ(WordTables::Text("The planet {0} is gone"), "The planet {0} is gone");
}

TEST_F(WordTablesTest, FindsTheLanguageThatThePlayerReads) {
    EXPECT_EQ(WordTables::ClosestLanguage({"xx", "de-AT", "en-GB"}), "de-DE");
    EXPECT_EQ(WordTables::ClosestLanguage({"de-AT", "en-US"}), "de-DE");
    EXPECT_EQ(WordTables::ClosestLanguage({"C", ""}), "en-GB");
}

}  // namespace
}  // namespace zorna
