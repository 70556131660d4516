#pragma once

#include <bit>
#include <cstddef>
#include <cstdint>
#include <cstring>
#include <string>
#include <string_view>

namespace zorna {

enum class JsonKind { Null, Flag, Number, Text, Array, Object };

/// A parsed text as simdjson leaves it: a row of entries, one for each bracket, key and value, and all the texts. The
/// first byte of an entry is its type. That is the character with which the value begins, or for numbers 'l' when they
/// fit into an std::int64_t, 'u' into an std::uint64_t and 'd' for all others; those stand in an entry of their own.
struct JsonTape {
    const std::uint64_t* entries;
    const char* texts;
    const void* document;
};

/// One value of a parsed JSON document. It is a view: it lives as long as the reading call that gave it.
class JsonNode {
public:
    JsonNode() = default;
    JsonNode(const JsonTape& tape, const std::uint64_t* entry)
        : m_tape(&tape)
        , m_entry(entry) {}

    JsonKind Kind() const;
    bool IsNull() const { return Type() == 'n'; }
    /// The value's own JSON text, for what is read only when a screen asks.
    std::string ToJson() const;

    class Elements;
    class Members;

    /// The type of the value on the tape. The functions from here on are for this folder, which knows the tape.
    char Type() const { return static_cast<char>(*m_entry >> 56); }
    /// The characters of a text, or of a key.
    std::string_view Text() const {
        constexpr std::uint64_t kPlace = 0x00FF'FFFF'FFFF'FFFF;
        const char* const text = m_tape->texts + (*m_entry & kPlace);
        std::uint32_t length = 0;
        std::memcpy(&length, text, sizeof(length));
        return {text + sizeof(length), length};
    }
    /// The value of a number of this type.
    template <class T>
    T Number() const {
        return std::bit_cast<T>(m_entry[1]);
    }
    /// The entry behind this value and all that belongs to it.
    const std::uint64_t* Behind() const {
        const char type = Type();
        if (type == '{' || type == '[') {
            return m_tape->entries + static_cast<std::uint32_t>(*m_entry);
        }
        return m_entry + (type == 'l' || type == 'u' || type == 'd' ? 2 : 1);
    }

private:
    friend class RecordTable;

    const JsonTape* m_tape = nullptr;
    const std::uint64_t* m_entry = nullptr;
};

/// The elements of an array; of anything else, none.
class JsonNode::Elements {
public:
    explicit Elements(JsonNode array)
        : m_next(*array.m_tape, array.m_entry + 1)
        , m_end(array.Type() == '[' ? array.Behind() - 1 : m_next.m_entry) {}

    /// The number of elements, before the first step; at most 16 million.
    std::size_t CountHint() const {
        constexpr std::uint64_t kMost = 0xFF'FFFF;
        return m_next.m_entry == m_end ? 0 : (m_next.m_entry[-1] >> 32) & kMost;
    }
    /// Steps to the next element; false after the last.
    bool Next(JsonNode& element) {
        if (m_next.m_entry == m_end) {
            return false;
        }
        element = m_next;
        m_next.m_entry = element.Behind();
        return true;
    }

private:
    JsonNode m_next;
    const std::uint64_t* m_end;
};

/// The members of an object, in their order; of anything else, none.
class JsonNode::Members {
public:
    explicit Members(JsonNode object)
        : m_next(*object.m_tape, object.m_entry + 1)
        , m_end(object.Type() == '{' ? object.Behind() - 1 : m_next.m_entry) {}

    bool Next(std::string_view& key, JsonNode& value) {
        if (m_next.m_entry == m_end) {
            return false;
        }
        key = m_next.Text();
        value = JsonNode(*m_next.m_tape, m_next.m_entry + 1);
        m_next.m_entry = value.Behind();
        return true;
    }

private:
    JsonNode m_next;
    const std::uint64_t* m_end;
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
