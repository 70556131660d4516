#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

namespace zorna {

class EnumTable;

/// Each enumeration that travels or is shown has a table: `template <> const EnumTable& TableOf<ResourceType>();`
///
/// A new member gets its line there, and a number that no other has. Where members have none, it stands last, behind
/// `Unknown`: what is stored keeps its meaning. An enumeration stands with the records of its feature; in this folder
/// is what `api` or several features know.
template <class E>
const EnumTable& TableOf() = delete;

template <class E>
concept Enumeration = std::is_enum_v<E> && requires { TableOf<E>(); };

namespace detail {
std::string WireTextOf(const EnumTable& table, std::int64_t value);
std::int64_t MemberWithText(const EnumTable& table, std::string_view text, std::int64_t defaultValue);
std::vector<std::int64_t> ValuesOf(const EnumTable& table);
}  // namespace detail

template <Enumeration E>
std::string ToEnumMemberString(E value) {
    return detail::WireTextOf(TableOf<E>(), static_cast<std::int64_t>(value));
}

/// The member with exactly this text on the wire.
template <Enumeration E>
E ToEnum(std::string_view text, E defaultValue = {}) {
    return static_cast<E>(detail::MemberWithText(TableOf<E>(), text, static_cast<std::int64_t>(defaultValue)));
}

template <Enumeration E>
std::vector<E> GetValues() {
    std::vector<E> values;
    for (const std::int64_t value : detail::ValuesOf(TableOf<E>())) {
        values.push_back(static_cast<E>(value));
    }
    return values;
}

}  // namespace zorna
