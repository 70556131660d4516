#pragma once

#include <fmt/format.h>

#include "api/transport/IAsyncClient.h"
#include "core/enums/EnumTable.h"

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

}  // namespace zorna
