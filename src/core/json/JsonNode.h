#pragma once

#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>

namespace zorna {

enum class JsonKind { Null, Flag, Number, Text, Array, Object };

/// One value of a parsed JSON document. It is a view: it lives as long as the reading call that gave it.
class JsonNode {
public:
    JsonKind Kind() const;
    bool IsNull() const { return Kind() == JsonKind::Null; }
    /// Its own JSON text, for what is read only when a screen asks.
    std::string ToJson() const;

    /// The elements of an array; of anything else, none.
    class Elements {
    public:
        explicit Elements(JsonNode array);
        std::size_t CountHint() const;
        /// Steps to the next element; false after the last.
        bool Next(JsonNode& element);

    private:
        const void* m_document;
        std::size_t m_next;
        std::size_t m_end;
    };
    /// The members of an object, in their order; of anything else, none.
    class Members {
    public:
        explicit Members(JsonNode object);
        bool Next(std::string_view& key, JsonNode& value);

    private:
        const void* m_document;
        std::size_t m_next;
        std::size_t m_end;
    };

private:
    friend struct JsonAccess;
    const void* m_document = nullptr;
    std::size_t m_index = 0;
};

/// Reads a value into a variable of its type, with the leniencies of the wire: numbers and flags may come as texts and
/// texts as numbers. False when it does not fit; null fits no number and no flag.
bool ReadJson(JsonNode node, bool& value);
bool ReadJson(JsonNode node, std::int64_t& value);
bool ReadJson(JsonNode node, std::uint64_t& value);
bool ReadJson(JsonNode node, double& value);
bool ReadJson(JsonNode node, std::string& value);

/// The text of a text node, without a copy; of anything else, nothing.
std::string_view TextOf(JsonNode node);

/// Says why a value does not fit, for the log; the path to it is put together on the way out. Always false.
bool JsonMismatch(std::string_view expected);
void AddToJsonPath(std::string_view step);
std::string TakeJsonProblem();

}  // namespace zorna
