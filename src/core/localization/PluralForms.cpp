#include "core/localization/PluralForms.h"

#include <algorithm>
#include <vector>

#include "core/formatting/Culture.h"

namespace zorna {
namespace {

struct Rule {
    /// Languages, or a language in one region.
    std::vector<std::string_view> Codes;
    std::size_t Count;
    std::size_t (*PlaceOf)(std::uint64_t number);
};

/// Whether a number ends like 2 to 4 or 22 to 24, but not like 12 to 14.
bool EndsInAFew(std::uint64_t number) {
    return number % 10 >= 2 && number % 10 <= 4 && (number % 100 < 12 || number % 100 > 14);
}

const Rule& RuleOf(std::string_view language) {
    static const std::vector<Rule> rules{
        {{"pt-BR", "fr"}, 2, [](std::uint64_t n) -> std::size_t { return n <= 1 ? 0 : 1; }},
        {{"ja", "zh"}, 1, [](std::uint64_t) -> std::size_t { return 0; }},
        {{"cs", "sk"}, 3, [](std::uint64_t n) -> std::size_t { return n == 1             ? 0
                                                                      : n >= 2 && n <= 4 ? 1
                                                                                         : 2; }},
        {{"pl"}, 3, [](std::uint64_t n) -> std::size_t { return n == 1          ? 0
                                                                : EndsInAFew(n) ? 1
                                                                                : 2; }},
        {{"ru", "hr", "sr"}, 3,
            [](std::uint64_t n) -> std::size_t {
                return n % 10 == 1 && n % 100 != 11 ? 0 : EndsInAFew(n) ? 1 : 2;
            }},
        {{"ro"}, 3,
            [](std::uint64_t n) -> std::size_t {
                return n == 1 ? 0 : n == 0 || (n % 100 > 0 && n % 100 < 20) ? 1 : 2;
            }},
        {{"sl"}, 4,
            [](std::uint64_t n) -> std::size_t {
                return n % 100 == 1 ? 0 : n % 100 == 2 ? 1 : n % 100 == 3 || n % 100 == 4 ? 2 : 3;
            }},
    };
    static const Rule usual{{}, 2, [](std::uint64_t n) -> std::size_t { return n == 1 ? 0 : 1; }};
    const auto found = std::ranges::find_if(rules, [&](const Rule& rule) {
        return std::ranges::any_of(rule.Codes,
            [&](std::string_view code) { return code == language || code == GetLanguageFromLocale(language); });
    });
    return found != rules.end() ? *found : usual;
}

}  // namespace

std::size_t PluralForms::CountIn(std::string_view language) { return RuleOf(language).Count; }

std::size_t PluralForms::PlaceOf(std::int64_t number, std::string_view language) {
    const auto magnitude = static_cast<std::uint64_t>(number);
    return RuleOf(language).PlaceOf(number < 0 ? 0 - magnitude : magnitude);
}

}  // namespace zorna
