#include "api/requests/JsonBodies.h"

#include <algorithm>

namespace zorna {

JsonAny::JsonAny(const JsonObject& object)
    : m_text(object.ToJson()) {}

void JsonObject::Set(std::string key, JsonAny value) {
    const auto held = std::ranges::find(m_members, key, [](const auto& member) { return member.first; });
    if (held != m_members.end()) {
        held->second = std::move(value);
    } else {
        m_members.emplace_back(std::move(key), std::move(value));
    }
}

std::optional<std::string> JsonObject::ToJson() const {
    JsonWriter writer;
    writer.BeginObject();
    for (const auto& [key, value] : m_members) {
        if (!value.Text()) {
            return {};
        }
        writer.Key(key);
        writer.Raw(*value.Text());
    }
    writer.EndObject();
    return writer.IsValid() ? std::optional(writer.TakeText()) : std::nullopt;
}

}  // namespace zorna
