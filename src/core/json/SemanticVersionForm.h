#pragma once

#include "core/json/JsonForm.h"
#include "core/values/SemanticVersion.h"

namespace zorna {

/// A text that is no version is reported and leaves the member as it is.
template <>
struct JsonForm<SemanticVersion> {
    static bool Read(JsonNode node, SemanticVersion& value);
    static void Write(JsonWriter& writer, const SemanticVersion& value) { writer.Text(value.ToString()); }
};

}  // namespace zorna
