#include "core/json/Record.h"

#include <algorithm>
#include <bit>
#include <cstring>
#include <stdexcept>

#include "core/collections/Texts.h"

namespace zorna {
namespace {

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

constexpr std::size_t kWord = sizeof(std::uint64_t);

std::uint64_t WordAt(const char* text) {
    std::uint64_t word = 0;
    std::memcpy(&word, text, kWord);
    return word;
}

void PrepareKey(RecordTable::Field& field) {
    const std::size_t startLength = std::min(field.key.size(), kWord);
    std::memcpy(&field.keyStart, field.key.data(), startLength);
    std::memset(&field.keyMask, 0xff, startLength);
    if (field.key.size() > kWord) {
        field.keyEnd = WordAt(field.key.data() + field.key.size() - kWord);
    }
}

/// Compares nearly all keys without a call. Whole words can be read even behind the parser's last text, where there is
/// room; `TakeOver` needs that, too.
bool IsKeyOf(const RecordTable::Field& field, std::string_view key) {
    return key.size() == field.key.size() && (WordAt(key.data()) & field.keyMask) == field.keyStart &&
           (key.size() <= kWord || (WordAt(key.data() + key.size() - kWord) == field.keyEnd &&
                                       (key.size() <= 2 * kWord || key == field.key)));
}

/// Takes over a text. Most are so short that they stand in the string itself. Taking all the characters that have room
/// there and cutting some off is cheaper than a call.
void TakeOver(std::string_view text, std::string& member) {
    constexpr std::size_t kShort = 15;
    if (text.size() > kShort) {
        member = text;
        return;
    }
    std::destroy_at(&member);
    std::construct_at(&member, text.data(), kShort)->resize(text.size());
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
        PrepareKey(m_fields[i]);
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
    if (node.Type() != '{') {
        return node.IsNull() || JsonMismatch("an object");
    }
    if (m_fields.empty()) {
        return true;
    }
    // This loop sees every member of every answer, so it steps from entry to entry itself.
    const std::uint64_t* const end = node.Behind() - 1;
    std::atomic<std::uint8_t>* follower = m_followers.data();
    for (++node.m_entry; node.m_entry != end;) {
        const std::string_view key = node.Text();
        ++node.m_entry;
        std::size_t number = follower->load(std::memory_order_relaxed);
        if (!IsKeyOf(m_fields[number], key)) [[unlikely]] {
            const Field* const field = Find(key);
            if (field == nullptr) {
                node.m_entry = node.Behind();
                continue;
            }
            number = static_cast<std::size_t>(field - m_fields.data());
            follower->store(static_cast<std::uint8_t>(number), std::memory_order_relaxed);
        }
        follower = &m_followers[number + 1];
        const Field& field = m_fields[number];
        char* const member = static_cast<char*>(record) + field.offset;
        if (node.Type() != field.plainType) {
            if (!field.read(node, member)) {
                AddToJsonPath(key);
                return false;
            }
            node.m_entry = node.Behind();
        } else if (field.plainType == 'l') {
            *reinterpret_cast<std::int64_t*>(member) = node.Number<std::int64_t>();
            node.m_entry += 2;
        } else {
            TakeOver(node.Text(), *reinterpret_cast<std::string*>(member));
            ++node.m_entry;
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
