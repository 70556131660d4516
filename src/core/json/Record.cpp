#include "core/json/Record.h"

#include <algorithm>
#include <bit>
#include <cstring>
#include <stdexcept>

#include "core/json/JsonAccess.h"

namespace zorna {
namespace {

char LowerCase(char c) { return c >= 'A' && c <= 'Z' ? static_cast<char>(c + ('a' - 'A')) : c; }

std::size_t HashIgnoringCase(std::string_view key) {
    std::size_t hash = 0;
    for (const char c : key) {
        hash = hash * 131 + static_cast<unsigned char>(LowerCase(c));
    }
    return hash ^ (hash >> 15);
}

bool EqualsIgnoringCase(std::string_view a, std::string_view b) {
    return std::ranges::equal(a, b, {}, LowerCase, LowerCase);
}

simdjson::internal::tape_type TypeAt(const std::uint64_t* tape, std::size_t index) {
    return static_cast<simdjson::internal::tape_type>(tape[index] >> 56);
}

/// The text of a tape entry: its length in four bytes, then its characters.
std::string_view TextAt(const char* texts, std::uint64_t entry) {
    constexpr std::uint64_t kValueBits = 0x00FF'FFFF'FFFF'FFFF;
    const char* text = texts + (entry & kValueBits);
    std::uint32_t length = 0;
    std::memcpy(&length, text, sizeof(length));
    return {text + sizeof(length), length};
}

/// Keys are short, and comparing them here is cheaper than a call.
bool SameKey(std::string_view a, std::string_view b) {
    if (a.size() != b.size()) {
        return false;
    }
    std::size_t i = 0;
    for (; i + 4 <= a.size(); i += 4) {
        std::uint32_t left = 0;
        std::uint32_t right = 0;
        std::memcpy(&left, a.data() + i, sizeof(left));
        std::memcpy(&right, b.data() + i, sizeof(right));
        if (left != right) {
            return false;
        }
    }
    for (; i < a.size(); ++i) {
        if (a[i] != b[i]) {
            return false;
        }
    }
    return true;
}

}  // namespace

RecordTable::RecordTable(std::vector<Field> fields)
    : m_fields(std::move(fields))
    , m_slots(std::bit_ceil(m_fields.size() * 2 + 1))
    , m_followers(m_fields.size() + 1) {
    if (m_fields.size() >= 255) {
        throw std::logic_error("a record with too many members");
    }
    for (std::size_t i = 0; i < m_fields.size(); ++i) {
        std::size_t slot = HashIgnoringCase(m_fields[i].key);
        while (m_slots[slot &= m_slots.size() - 1] != 0) {
            ++slot;
        }
        m_slots[slot] = static_cast<std::uint8_t>(i + 1);
        m_followers[i] = static_cast<std::uint8_t>(i);
    }
}

const RecordTable::Field* RecordTable::Find(std::string_view key) const {
    const Field* similar = nullptr;
    for (std::size_t slot = HashIgnoringCase(key);; ++slot) {
        slot &= m_slots.size() - 1;
        if (m_slots[slot] == 0) {
            return similar;
        }
        const Field& field = m_fields[m_slots[slot] - 1];
        if (field.key == key) {
            return &field;
        }
        if (similar == nullptr && EqualsIgnoringCase(field.key, key)) {
            similar = &field;
        }
    }
}

bool RecordTable::Read(JsonNode node, void* record) const {
    using simdjson::internal::tape_type;
    const auto object = JsonAccess::Tape(node);
    if (const tape_type type = object.tape_ref_type(); type != tape_type::START_OBJECT) {
        return type == tape_type::NULL_VALUE || JsonMismatch("an object");
    }
    // This loop sees every member of every answer, so it walks the parser's tape itself.
    const std::uint64_t* const tape = object.doc->tape.get();
    const char* const texts = reinterpret_cast<const char*>(object.doc->string_buf.get());
    const std::size_t end = object.after_element() - 1;
    auto* follower = m_followers.data();
    for (std::size_t index = object.json_index + 1; index < end && !m_fields.empty();) {
        const std::string_view key = TextAt(texts, tape[index]);
        const std::size_t valueIndex = index + 1;
        const JsonNode value = JsonAccess::Node(object.doc, valueIndex);
        index = JsonAccess::Tape(value).after_element();
        const Field* field = &m_fields[follower->load(std::memory_order_relaxed)];
        if (!SameKey(field->key, key)) {
            field = Find(key);
            if (field == nullptr) {
                continue;
            }
            follower->store(static_cast<std::uint8_t>(field - m_fields.data()), std::memory_order_relaxed);
        }
        follower = &m_followers[static_cast<std::size_t>(field - m_fields.data()) + 1];
        char* const member = static_cast<char*>(record) + field->offset;
        if (field->isWholeNumber && TypeAt(tape, valueIndex) == tape_type::INT64) {
            std::memcpy(member, &tape[valueIndex + 1], sizeof(std::int64_t));
        } else if (field->isText && TypeAt(tape, valueIndex) == tape_type::STRING) {
            *reinterpret_cast<std::string*>(member) = TextAt(texts, tape[valueIndex]);
        } else if (!field->read(value, member)) {
            AddToJsonPath(key);
            return false;
        }
    }
    return true;
}

void RecordTable::Write(JsonWriter& writer, const void* record) const {
    writer.BeginObject();
    for (const Field& field : m_fields) {
        const void* member = static_cast<const char*>(record) + field.offset;
        if (field.isLeftOut != nullptr && field.isLeftOut(member)) {
            continue;
        }
        writer.Key(field.key);
        field.write(writer, member);
    }
    writer.EndObject();
}

bool ReadRecord(const RecordTable& table, JsonNode node, void* record) { return table.Read(node, record); }
void WriteRecord(const RecordTable& table, JsonWriter& writer, const void* record) { table.Write(writer, record); }

}  // namespace zorna
