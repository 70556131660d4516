#pragma once

#include <variant>

#include "core/json/JsonForm.h"

namespace zorna {

/// An object that is read only when a screen asks: `FromJson<CombatResult>(unread.Json)`.
struct UnreadObject {
    std::string Json;
    bool operator==(const UnreadObject&) const = default;
};

template <>
struct JsonForm<UnreadObject> {
    static bool Read(JsonNode node, UnreadObject& value) {
        value.Json = node.ToJson();
        return true;
    }
    static void Write(JsonWriter& writer, const UnreadObject& value) { writer.Text(value.Json); }
};

/// A value that is a plain text in one answer and an object in another. Anything else counts as an empty text.
template <class Object>
using TextOr = std::variant<std::string, Object>;

template <class Object>
struct JsonForm<TextOr<Object>> {
    static bool Read(JsonNode node, TextOr<Object>& value) {
        if (node.Kind() == JsonKind::Object) {
            return JsonForm<Object>::Read(node, value.template emplace<Object>());
        }
        value = std::string(TextOf(node));
        return true;
    }
    static void Write(JsonWriter& writer, const TextOr<Object>& value) {
        if (const auto* text = std::get_if<std::string>(&value)) {
            writer.Text(*text);
        } else {
            JsonForm<Object>::Write(writer, std::get<Object>(value));
        }
    }
};

}  // namespace zorna
