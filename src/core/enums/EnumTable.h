#pragma once

#include <atomic>
#include <concepts>
#include <cstdint>
#include <deque>
#include <initializer_list>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "core/enums/EnumAttributes.h"
#include "core/enums/Enumeration.h"

namespace zorna {

struct EnumMember {
    template <class E>
        requires std::is_enum_v<E>
    EnumMember(E member, std::string_view memberName, EnumAttributes memberAttributes = {})
        : value(static_cast<std::int64_t>(member))
        , name(memberName)
        , attributes(memberAttributes) {}

    std::string_view WireText() const { return attributes.wire.data() != nullptr ? attributes.wire : name; }

    std::int64_t value;
    std::string_view name;
    EnumAttributes attributes;
};

/// The `keys` of an error table whose texts follow no rule: members name their own, if they have one.
inline constexpr std::string_view kOwnKeys = "";

/// The members of an enumeration with all that they carry, beside the enumeration's own code.
class EnumTable {
public:
    /// `fallback` is what an unknown text of the wire reads as.
    template <class E>
    EnumTable(E fallback, std::initializer_list<EnumMember> members, SpriteCategory sprites = SpriteCategory::Game,
        bool cachesSprites = false)
        : EnumTable(static_cast<std::int64_t>(fallback), members, sprites, cachesSprites, {}) {}
    /// The table of errors, which are named by one rule: `FleetLimit` is "FLEET_LIMIT" on the wire, and the key of its
    /// text is its name behind `keys`. Members say only what departs from that.
    template <class E>
    EnumTable(E fallback, std::string_view keys, std::initializer_list<EnumMember> members)
        : EnumTable(static_cast<std::int64_t>(fallback), members, SpriteCategory::Game, false, keys) {}

    std::int64_t Fallback() const { return m_fallback; }
    SpriteAttribute Sprite(const EnumMember& member) const;

    /// Whether members can be joined: each is one bit, or nothing.
    bool IsFlagSet() const { return m_isFlagSet; }
    /// The members in ascending order of value, negative ones last.
    std::span<const EnumMember> Members() const { return m_members; }
    const EnumMember* Find(std::int64_t value) const;
    /// Finds a member by its exact text: no trimming, no other case. The first one in order wins.
    const EnumMember* FindWireText(std::string_view text) const;
    const EnumMember* FindWireTextIgnoringCase(std::string_view text) const;
    /// The member's name; for a number that is no member, its digits or, in a set of flags, the names of its flags.
    std::string NameText(std::int64_t value) const;

private:
    EnumTable(std::int64_t fallback, std::initializer_list<EnumMember> members, SpriteCategory sprites,
        bool cachesSprites, std::string_view keys);
    void NameByRule(EnumMember& error, std::string_view keys);

    std::deque<std::string> m_texts;
    std::vector<EnumMember> m_members;
    std::vector<std::uint16_t> m_byWireText;
    /// The member whose text was found last: in a list of records it is often the next one, too.
    mutable std::atomic<std::size_t> m_lastFound = 0;
    std::int64_t m_fallback;
    SpriteCategory m_spriteCategory;
    bool m_cachesSprites;
    bool m_isFlagSet;
};

template <Enumeration E>
const EnumMember* MemberOf(E value) {
    return TableOf<E>().Find(static_cast<std::int64_t>(value));
}

}  // namespace zorna
