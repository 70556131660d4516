#pragma once

#include <concepts>
#include <cstdint>
#include <string>
#include <variant>
#include <vector>

namespace zorna {

/// A value that fills a placeholder of a localized text.
using TextParameter = std::variant<std::string, std::int64_t, double>;
using TextParameters = std::vector<TextParameter>;

/// A key of the word tables with what fills its placeholders: the form in which features hand texts to the screens.
struct Localizable {
    std::string Key;
    TextParameters Parameters;

    Localizable() = default;
    Localizable(std::string key, TextParameters parameters = {})
        : Key(std::move(key))
        , Parameters(std::move(parameters)) {}
    /// Hands on a text with its markup that is no key, so that it is never looked up.
    static Localizable AsItStands(std::string markup) { return {"Generic.AsItStands", {std::move(markup)}}; }
    bool operator==(const Localizable&) const = default;
};

/// Everything that tells the player of a failure: error values, error bodies, results.
template <class T>
concept LocalizableError = requires(const T& value) {
    { value.LocalizedError() } -> std::convertible_to<Localizable>;
};

}  // namespace zorna
