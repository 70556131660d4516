#pragma once

#include <atomic>
#include <initializer_list>
#include <string_view>
#include <vector>

#include "core/json/JsonForm.h"

namespace zorna {

/// What else a field's line may say.
enum class FieldOption {
    None,
    /// The member is not written when it holds no value.
    LeaveOutWhenAbsent,
};

/// How the members of a record travel: one line a member, `{"galaxy", &Coordinate::Galaxy}`. Members are read whatever
/// their order; a key is matched exactly, else ignoring case. What the record does not name is skipped, and what the
/// text lacks keeps its default.
class RecordTable {
public:
    struct Field {
        std::string_view key;
        std::size_t offset;
        bool (*read)(JsonNode node, void* member);
        void (*write)(JsonWriter& writer, const void* member);
        /// Whether the member holds no value and is then left out.
        bool (*isLeftOut)(const void* member);
        /// The type on the tape of values that are taken over as they are. These are 64-bit numbers and texts in the
        /// usual form, which are most of what travels.
        char plainType = 0;

        /// What the key is recognised by: its first eight characters as a number, the bits of it that a shorter key
        /// has, and the last eight of a longer one. The table sets them.
        std::uint64_t keyStart = 0;
        std::uint64_t keyMask = 0;
        std::uint64_t keyEnd = 0;
    };

    explicit RecordTable(std::vector<Field> fields);

    bool Read(JsonNode node, void* record) const;
    void Write(JsonWriter& writer, const void* record) const;
    const std::vector<Field>& Fields() const { return m_fields; }

private:
    const Field* Find(std::string_view key) const;

    std::vector<Field> m_fields;
    /// The places of the fields by a hash of the key that ignores case; 0 is empty.
    std::vector<std::uint8_t> m_slots;
    /// The field that came first, then for each field the one that came after it, when last read. Servers write members
    /// in the same order each time, so that these guesses are nearly always right.
    mutable std::vector<std::atomic<std::uint8_t>> m_followers;
};

/// One line of a record's table. A third word may name the form in which the member travels, such as `UnixTime`:
/// `SkipNull()` where the server may leave it empty, `OneLine()` for a name, `TechnologyConverter()` for what travels
/// as an id (`api/staticdata`). One odd member makes the whole answer unreadable; where that is too dear, the form of a
/// list is `WhatFits`.
template <class T>
struct FieldOf : RecordTable::Field {
    template <class M, class Owner>
    FieldOf(std::string_view name, M Owner::* member, FieldOption option = FieldOption::None)
        : FieldOf(name, member, JsonForm<M>(), option) {}

    template <class M, class Owner, class Form>
        requires(!std::same_as<Form, FieldOption>)
    FieldOf(std::string_view name, M Owner::* member, Form, FieldOption option = FieldOption::None) {
        static const T sample{};
        key = name;
        offset = static_cast<std::size_t>(
            reinterpret_cast<const char*>(&(sample.*member)) - reinterpret_cast<const char*>(&sample));
        read = [](JsonNode node, void* value) { return Form::Read(node, *static_cast<M*>(value)); };
        write = [](JsonWriter& writer, const void* value) { Form::Write(writer, *static_cast<const M*>(value)); };
        if constexpr (std::same_as<Form, JsonForm<M>>) {
            plainType = std::same_as<M, std::int64_t> ? 'l' : std::same_as<M, std::string> ? '"' : '\0';
        }
        isLeftOut = nullptr;
        if constexpr (requires(const M& value) { value == nullptr; }) {
            isLeftOut = option == FieldOption::None ? nullptr : +[](const void* value) {
                return *static_cast<const M*>(value) == nullptr;
            };
        } else if constexpr (requires(const M& value) { value.has_value(); }) {
            isLeftOut = option == FieldOption::None ? nullptr : +[](const void* value) {
                return !static_cast<const M*>(value)->has_value();
            };
        }
    }
};

template <class T>
RecordTable TableFor(std::initializer_list<FieldOf<T>> fields) {
    return RecordTable(std::vector<RecordTable::Field>(fields.begin(), fields.end()));
}

/// The table of a record whose members follow those of its base: `TableFor<SpaceObject, BasicSpaceObject>({...})`.
template <class T, class Base>
    requires std::derived_from<T, Base>
RecordTable TableFor(std::initializer_list<FieldOf<T>> fields) {
    static const T sample{};
    const auto distance =
        reinterpret_cast<const char*>(static_cast<const Base*>(&sample)) - reinterpret_cast<const char*>(&sample);
    std::vector<RecordTable::Field> all = Wire<Base>().Fields();
    for (RecordTable::Field& field : all) {
        field.offset += static_cast<std::size_t>(distance);
    }
    all.insert(all.end(), fields.begin(), fields.end());
    return RecordTable(std::move(all));
}

}  // namespace zorna
