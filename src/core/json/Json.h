#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>

#include "core/json/JsonForm.h"

namespace zorna {

/// Parses a text and hands its root to `read`. False, with the problem put into words, when the text is no JSON or
/// `read` says so. A text with some spare capacity is parsed where it stands.
bool ParseJson(const std::string& text, const std::function<bool(JsonNode)>& read, std::string* problem = nullptr);
/// The same with a plain function, which compiles faster where each type has its own.
bool ParseJson(const std::string& text, bool (*read)(JsonNode, void*), void* target, std::string* problem);

/// Reads a whole text as a value. A text that only says null gives no value, except where the type itself holds
/// absence.
template <class T>
std::optional<T> FromJson(const std::string& text, std::string* problem = nullptr) {
    std::optional<T> value(std::in_place);
    const auto read = [](JsonNode node, void* target) {
        T& root = *static_cast<T*>(target);
        constexpr bool holdsAbsence = requires { root == nullptr; } || requires { root.has_value(); };
        if (!holdsAbsence && node.IsNull()) {
            return JsonMismatch("a value");
        }
        return JsonForm<T>::Read(node, root);
    };
    if (!ParseJson(text, read, &*value, problem)) {
        value.reset();
    }
    return value;
}

/// The value as compact text; nothing when it holds what JSON cannot.
template <class T>
std::optional<std::string> ToJson(const T& value) {
    JsonWriter writer;
    JsonForm<T>::Write(writer, value);
    return writer.IsValid() ? std::optional(writer.TakeText()) : std::nullopt;
}

}  // namespace zorna
