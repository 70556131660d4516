#pragma once

#include <fmt/format.h>

#include "api/transport/IAsyncClient.h"
#include "core/enums/SpaceObjects.h"
#include "core/values/Coordinate.h"

namespace zorna {

/// One segment of a path, or one value of a query: numbers as digits, enumeration members as their text on the wire,
/// texts escaped so that they stay one segment.
template <class T>
auto Segment(const T& value) {
    if constexpr (Enumeration<T>) {
        return PercentEncode(ToEnumMemberString(value));
    } else if constexpr (std::integral<T>) {
        return value;
    } else {
        return PercentEncode(value);
    }
}

/// The address of an endpoint: `Path("player/me/fleet/{}/recall", fleetId)`.
template <class... T>
std::string Path(std::string_view pattern, const T&... segments) {
    return fmt::format(fmt::runtime(pattern), Segment(segments)...);
}

/// The address of what can be asked about a planet, a moon or a debris field anywhere in the universe.
inline std::string PathTo(const Coordinate& place, SpaceObjectType type, std::string_view question) {
    return Path("galaxy/{}/system/{}/position/{}/spaceObject/{}/{}", place.Galaxy, place.System, place.Position, type,
        question);
}

}  // namespace zorna
