#include "core/formatting/MarkupTags.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>

#include "core/collections/Sequences.h"
#include "core/collections/Texts.h"
#include "core/formatting/Numbers.h"
#include "core/values/GameColor.h"

namespace zorna {
namespace {

/// The size that counts as normal in a text which names its sizes in points.
constexpr double kNormalSize = 15;

constexpr std::pair<std::string_view, std::string_view> kColors[] = {
#include "ThemeColors.inc"
    {"aqua", "#00FFFF"}, {"black", "#000000"}, {"blue", "#0000FF"}, {"fuchsia", "#FF00FF"}, {"gray", "#808080"},
    {"green", "#008000"}, {"lime", "#00FF00"}, {"maroon", "#800000"}, {"navy", "#000080"}, {"olive", "#808000"},
    {"orange", "#FFA500"}, {"purple", "#800080"}, {"red", "#FF0000"}, {"silver", "#C0C0C0"}, {"teal", "#008080"},
    {"white", "#FFFFFF"}, {"yellow", "#FFFF00"}};
constexpr std::size_t kColorCodeLengths[] = {3, 4, 6, 8};
constexpr std::string_view kAlignments[] = {"left", "center", "right"};
constexpr std::string_view kLinkSchemes[] = {"zrk", "http", "https", "ftp", "mailto"};

using Attribute = std::optional<std::string>;

Attribute NoValue(std::string_view value) { return value.empty() ? Attribute("") : std::nullopt; }

Attribute ColorValue(std::string_view value) {
    const auto* const named = std::ranges::find_if(
        kColors, [&](const auto& color) { return color.first == value || color.first == ToLower(value); });
    if (named != std::end(kColors)) {
        return std::string(named->second);
    }
    const std::string_view digits = value.substr(value.starts_with('#') ? 1 : 0);
    const bool isCode = ContainsAny(kColorCodeLengths, digits.size()) &&
                        digits.find_first_not_of("0123456789abcdefABCDEF") == std::string_view::npos;
    return isCode ? Attribute(GameColor::ToHexString(GameColor::FromHexString(digits))) : std::nullopt;
}

/// Qt has seven sizes, each a multiple of the label's own.
Attribute SizeValue(std::string_view value) {
    constexpr std::array factors{0.7, 0.8, 1.0, 1.2, 1.5, 2.0, 2.4};
    const bool isPercentage = value.ends_with('%');
    const auto size = ParseWholeNumber(value.substr(0, value.size() - (isPercentage ? 1 : 0)));
    if (size.value_or(0) <= 0) {
        return {};
    }
    const double factor = static_cast<double>(*size) / (isPercentage ? 100 : kNormalSize);
    const auto* const nearest =
        std::ranges::min_element(factors, {}, [factor](double each) { return std::abs(each - factor); });
    return std::to_string(nearest - factors.begin() + 1);
}

Attribute AlignValue(std::string_view value) {
    if (value == "justified" || value == "justify") {
        return "justify";
    }
    return ContainsAny(kAlignments, value) ? Attribute(value) : std::nullopt;
}

/// An address without a scheme leads nowhere, but does no harm.
Attribute LinkValue(std::string_view value) {
    const bool isAddress = !value.empty() && std::ranges::none_of(value, [](char c) {
        return static_cast<unsigned char>(c) <= ' ' || ContainsAny(std::string_view("\"<>"), c);
    });
    const std::size_t end = value.find_first_of(":/?#");
    const bool hasScheme = end != std::string_view::npos && value[end] == ':';
    const bool isAllowed = !hasScheme || ContainsAny(kLinkSchemes, ToLower(value.substr(0, end)));
    return isAddress && isAllowed ? Attribute(value) : std::nullopt;
}

/// Reads "name=inventory color=#00C7FF"; the colour may be missing.
Attribute SpriteValue(std::string_view value) {
    std::string words = fmt::format(" {} ", value);
    std::erase(words, '"');
    const std::string_view name = Between(words, " name=", " ");
    const std::string_view color = Between(words, " color=", " ");
    const bool isName = !name.empty() && std::ranges::all_of(name, [](char c) {
        return (c >= '0' && c <= '9') || (c >= 'A' && c <= 'Z') || (c >= 'a' && c <= 'z') ||
               ContainsAny(std::string_view("._-"), c);
    });
    const Attribute tint = color.empty() ? "" : ColorValue(color);
    if (!isName || !tint) {
        return {};
    }
    return std::string(name) + (tint->empty() ? "" : "/") + *tint;
}

using Kind = MarkupTag::Kind;
constexpr MarkupTag kTags[] = {
    {"b", NoValue, "<b>", "</b>"},
    {"i", NoValue, "<i>", "</i>"},
    {"u", NoValue, "<u>", "</u>"},
    {"s", NoValue, "<s>", "</s>"},
    {"sub", NoValue, "<sub>", "</sub>", Kind::OnlyRich},
    {"sup", NoValue, "<sup>", "</sup>", Kind::OnlyRich},
    {"color", ColorValue, "<font color=\"{0}\">", "</font>"},
    {"size", SizeValue, "<font size=\"{0}\">", "</font>"},
    {"align", AlignValue, "<p align=\"{0}\" style=\"margin:0\">", "</p>", Kind::Block},
    {"link", LinkValue, "<a href=\"{0}\">", "</a>"},
    {"nobr", NoValue, "", ""},
    {"br", NoValue, "<br>", "", Kind::Single},
    {"sprite", SpriteValue, "<img src=\"image://sprites/{0}\" width=\"{1}\" height=\"{1}\" align=\"middle\">", "",
        Kind::Picture},
};

}  // namespace

const MarkupTag* FindMarkupTag(std::string_view name) {
    const auto* const tag = std::ranges::find(kTags, name, &MarkupTag::name);
    return tag != std::end(kTags) ? tag : nullptr;
}

}  // namespace zorna
