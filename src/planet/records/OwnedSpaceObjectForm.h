#pragma once

#include <memory>

#include "core/json/JsonForm.h"

namespace zorna {

struct BasicSpaceObject;

/// The form of a member that travels as the id of one of the player's planets or moons. It is only read; an id that the
/// player does not own is reported and gives none.
struct OwnedSpaceObjectForm {
    static bool Read(JsonNode node, std::shared_ptr<const BasicSpaceObject>& value);
    static void Write(JsonWriter& writer, const std::shared_ptr<const BasicSpaceObject>&) { writer.Null(); }
};

}  // namespace zorna
