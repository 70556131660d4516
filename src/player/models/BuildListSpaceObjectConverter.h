#pragma once

#include "api/staticdata/IdConverters.h"
#include "player/records/Player.h"

namespace zorna {

namespace detail {

struct OwnSpaceObjects {
    using Record = Player::SpaceObject;
    /// The player's planets and moons; none before he is known.
    static const SpaceObjects* Records();
    static std::int64_t IdOf(const Record& spaceObject) { return spaceObject.Id; }
    static void Write(JsonWriter& writer, const Record&) { writer.Null(); }
};

}  // namespace detail

/// For members that name one of the player's planets and moons by its id.
using BuildListSpaceObjectConverter = IdConverter<detail::OwnSpaceObjects>;

}  // namespace zorna
