#pragma once

#include <map>
#include <memory>
#include <optional>
#include <utility>
#include <vector>

#include "core/enums/Enumeration.h"
#include "core/json/JsonNode.h"
#include "core/json/JsonWriter.h"

namespace zorna {

class RecordTable;

/// The table that says how a record travels; each record has its own: `template <> const RecordTable&
/// Wire<Coordinate>();`
template <class T>
const RecordTable& Wire() = delete;

template <class T>
concept Record = requires { Wire<T>(); };

bool ReadRecord(const RecordTable& table, JsonNode node, void* record);
void WriteRecord(const RecordTable& table, JsonWriter& writer, const void* record);

/// How a value of a type is read and written. Other types of value get a specialization of their own.
template <class T>
struct JsonForm;

template <class T>
    requires std::same_as<T, bool> || std::same_as<T, std::int64_t> || std::same_as<T, std::uint64_t> ||
             std::same_as<T, double> || std::same_as<T, std::string>
struct JsonForm<T> {
    static bool Read(JsonNode node, T& value) { return ReadJson(node, value); }
    static void Write(JsonWriter& writer, const T& value) {
        if constexpr (std::same_as<T, bool>) {
            writer.Flag(value);
        } else if constexpr (std::same_as<T, std::string>) {
            writer.Text(value);
        } else {
            writer.Number(value);
        }
    }
};

/// Shorter numbers are read as the wide one, and refused when they do not fit.
template <class T>
    requires(std::integral<T> && sizeof(T) < 8 && !std::same_as<T, bool>)
struct JsonForm<T> {
    static bool Read(JsonNode node, T& value) {
        std::int64_t wide = 0;
        if (!ReadJson(node, wide)) {
            return false;
        }
        value = static_cast<T>(wide);
        return std::in_range<T>(wide) || JsonMismatch("a number in range");
    }
    static void Write(JsonWriter& writer, const T& value) { writer.Number(value); }
};

template <>
struct JsonForm<float> {
    static bool Read(JsonNode node, float& value) {
        double wide = 0;
        const bool isRead = ReadJson(node, wide);
        value = static_cast<float>(wide);
        return isRead;
    }
    static void Write(JsonWriter& writer, float value) { writer.Number(static_cast<double>(value)); }
};

/// Reads a member as the wire has it: its text exactly, else in any case; several texts joined by commas; or its
/// number, whether or not a member has it. Anything else is the fallback.
std::int64_t ReadEnum(JsonNode node, const EnumTable& table);
std::int64_t FallbackOf(const EnumTable& table);

/// An unknown text, like any value that is no member, reads as the fallback that the enumeration names.
template <Enumeration E>
struct JsonForm<E> {
    static bool Read(JsonNode node, E& value) {
        const std::int64_t number = ReadEnum(node, TableOf<E>());
        const bool fits = std::in_range<std::underlying_type_t<E>>(number);
        value = static_cast<E>(fits ? number : FallbackOf(TableOf<E>()));
        return true;
    }
    static void Write(JsonWriter& writer, E value) { writer.Text(ToEnumMemberString(value)); }
};

template <Record T>
struct JsonForm<T> {
    static bool Read(JsonNode node, T& value) { return ReadRecord(Wire<T>(), node, &value); }
    static void Write(JsonWriter& writer, const T& value) { WriteRecord(Wire<T>(), writer, &value); }
};

template <class T>
struct JsonForm<std::optional<T>> {
    static bool Read(JsonNode node, std::optional<T>& value) {
        if (node.IsNull()) {
            value.reset();
            return true;
        }
        // Not `emplace`: a record that stands within another one counts as not constructible there.
        value = T{};
        return JsonForm<T>::Read(node, *value);
    }
    static void Write(JsonWriter& writer, const std::optional<T>& value) {
        if (value) {
            JsonForm<T>::Write(writer, *value);
        } else {
            writer.Null();
        }
    }
};

/// The form of a member that takes no null and then keeps its default: `{"rate", &ResourceGrowth::Rate, SkipNull()}`.
struct SkipNull {
    template <class T>
    static bool Read(JsonNode node, T& value) {
        return node.IsNull() || JsonForm<T>::Read(node, value);
    }
    template <class T>
    static void Write(JsonWriter& writer, const T& value) {
        JsonForm<T>::Write(writer, value);
    }
};

/// A record that several hold. An absent one is null.
template <class T>
struct JsonForm<std::shared_ptr<T>> {
    static bool Read(JsonNode node, std::shared_ptr<T>& value) {
        if (node.IsNull()) {
            value.reset();
            return true;
        }
        auto read = std::make_shared<std::remove_const_t<T>>();
        const bool isRead = JsonForm<std::remove_const_t<T>>::Read(node, *read);
        value = std::move(read);
        return isRead;
    }
    static void Write(JsonWriter& writer, const std::shared_ptr<T>& value) {
        if (value) {
            JsonForm<std::remove_const_t<T>>::Write(writer, *value);
        } else {
            writer.Null();
        }
    }
};

template <class T>
struct JsonForm<std::vector<T>> {
    static bool Read(JsonNode node, std::vector<T>& value) {
        value.clear();
        JsonNode::Elements elements(node);
        const std::size_t count = elements.CountHint();
        if (count == 0) {
            const JsonKind kind = node.Kind();
            return kind == JsonKind::Array || kind == JsonKind::Null || JsonMismatch("a list");
        }
        value.reserve(count);
        while (elements.Next(node)) {
            if constexpr (std::same_as<T, bool>) {
                bool element = false;
                if (!ReadJson(node, element)) {
                    return false;
                }
                value.push_back(element);
            } else if (!JsonForm<T>::Read(node, value.emplace_back())) {
                AddToJsonPath(std::to_string(value.size() - 1));
                return false;
            }
        }
        return true;
    }
    static void Write(JsonWriter& writer, const std::vector<T>& value) {
        writer.BeginArray();
        for (const auto& element : value) {
            JsonForm<T>::Write(writer, element);
        }
        writer.EndArray();
    }
};

template <class T>
struct JsonForm<std::map<std::string, T>> {
    static bool Read(JsonNode node, std::map<std::string, T>& value) {
        value.clear();
        if (const JsonKind kind = node.Kind(); kind != JsonKind::Object) {
            return kind == JsonKind::Null || JsonMismatch("an object");
        }
        JsonNode::Members members(node);
        std::string_view key;
        while (members.Next(key, node)) {
            if (!JsonForm<T>::Read(node, value[std::string(key)])) {
                AddToJsonPath(key);
                return false;
            }
        }
        return true;
    }
    static void Write(JsonWriter& writer, const std::map<std::string, T>& value) {
        writer.BeginObject();
        for (const auto& [key, member] : value) {
            writer.Key(key);
            JsonForm<T>::Write(writer, member);
        }
        writer.EndObject();
    }
};

}  // namespace zorna
