#pragma once

#include "core/json/JsonWriter.h"

namespace zorna {

class JsonNode;

/// The form of a name or a tag: `{"name", &Buddy::Name, OneLine()}`. Nothing in it changes what stands beside it, and
/// of what is longer than any line the beginning remains.
struct OneLine {
    static bool Read(JsonNode node, std::string& name);
    static void Write(JsonWriter& writer, const std::string& name) { writer.Text(name); }
};

}  // namespace zorna
