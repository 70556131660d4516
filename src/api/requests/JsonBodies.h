#pragma once

#include <stdexcept>
#include <utility>
#include <vector>

#include "api/requests/RequestBody.h"

namespace zorna {

/// Text that is JSON already.
class JsonRaw final : public IJsonConvertible {
public:
    explicit JsonRaw(std::string raw)
        : m_raw(std::move(raw)) {}
    std::optional<std::string> ToJson() const override { return m_raw; }

private:
    std::string m_raw;
};

class JsonObject;

/// Any value that has a JSON form, kept as its text.
class JsonAny {
public:
    template <class T>
        requires(!std::same_as<T, JsonAny> &&
                 requires(JsonWriter& writer, const T& value) { JsonForm<T>::Write(writer, value); })
    JsonAny(const T& value)
        : m_text(ToJson(value)) {}
    JsonAny(const char* text)
        : JsonAny(std::string(text)) {}
    JsonAny(std::nullptr_t)
        : m_text("null") {}
    JsonAny(const JsonObject& object);
    const std::optional<std::string>& Text() const { return m_text; }

private:
    std::optional<std::string> m_text;
};

/// An object of named values, written in the order in which they were set: `JsonObject{{"name", name}, {"tag", tag}}`.
class JsonObject final : public IJsonConvertible {
public:
    JsonObject() = default;
    JsonObject(std::initializer_list<std::pair<std::string, JsonAny>> members)
        : m_members(members) {}

    /// Adds a member, or replaces the value of one and keeps its place.
    void Set(std::string key, JsonAny value);
    std::optional<std::string> ToJson() const override;

private:
    std::vector<std::pair<std::string, JsonAny>> m_members;
};

}  // namespace zorna
