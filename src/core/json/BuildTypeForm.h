#pragma once

#include "core/json/JsonForm.h"
#include "core/values/BuildType.h"

namespace zorna {

/// This type is only read: orders name the shipyard that the player has chosen.
template <>
struct JsonForm<BuildType> {
    static bool Read(JsonNode node, BuildType& value);
    static void Write(JsonWriter& writer, const BuildType&) { writer.Null(); }
};

}  // namespace zorna
