#include "core/formatting/Coordinates.h"

#include <fmt/format.h>

#include "core/collections/Texts.h"
#include "core/formatting/Numbers.h"

namespace zorna {

std::string Format(const std::optional<Coordinate>& coordinate) {
    return coordinate ? fmt::format("{}:{}:{}", coordinate->Galaxy, coordinate->System, coordinate->Position) : "";
}

std::string FormatWithBrackets(const std::optional<Coordinate>& coordinate) {
    return coordinate ? "[" + Format(coordinate) + "]" : "";
}

std::optional<Coordinate> TryParseCoordinate(std::string_view text) {
    const std::size_t first = text.find(':');
    const std::size_t last = text.rfind(':');
    if (CountOf(text, ':') != 2) {
        return {};
    }
    const auto galaxy = ParseWholeNumber(text.substr(0, first));
    const auto system = ParseWholeNumber(text.substr(first + 1, last - first - 1));
    const auto position = ParseWholeNumber(text.substr(last + 1));
    return galaxy && system && position ? std::optional(Coordinate{*galaxy, *system, *position}) : std::nullopt;
}

}  // namespace zorna
