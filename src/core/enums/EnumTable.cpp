#include "core/enums/EnumTable.h"

#include <algorithm>
#include <bit>
#include <cassert>
#include <numeric>
#include <optional>

#include "core/collections/Texts.h"
#include "core/json/JsonForm.h"
#include "core/values/ParseNumber.h"

namespace zorna {
namespace {

std::uint64_t Order(const EnumMember& member) { return static_cast<std::uint64_t>(member.value); }

bool IsFlag(const EnumMember& member) { return std::popcount(static_cast<std::uint64_t>(member.value)) <= 1; }

char UpperCase(char c) { return c >= 'a' && c <= 'z' ? static_cast<char>(c - ('a' - 'A')) : c; }

std::string_view Trimmed(std::string_view text) {
    const auto begin = text.find_first_not_of(' ');
    return begin == std::string_view::npos ? "" : text.substr(begin, text.find_last_not_of(' ') - begin + 1);
}

std::optional<std::int64_t> ParseMember(std::string_view text, const EnumTable& table) {
    if (const EnumMember* exact = table.FindWireText(text)) {
        return exact->value;
    }
    if (const EnumMember* similar = table.FindWireTextIgnoringCase(text)) {
        return similar->value;
    }
    return ParseNumber<std::int64_t>(text);
}

std::optional<std::int64_t> ParseMembers(std::string_view text, const EnumTable& table) {
    if (!table.IsFlagSet()) {
        return {};
    }
    std::int64_t flags = 0;
    for (std::size_t begin = 0; begin <= text.size();) {
        const std::size_t comma = std::min(text.find(',', begin), text.size());
        const auto flag = ParseMember(Trimmed(text.substr(begin, comma - begin)), table);
        if (!flag) {
            return {};
        }
        flags |= *flag;
        begin = comma + 1;
    }
    return flags;
}

}  // namespace

EnumTable::EnumTable(std::int64_t fallback, std::initializer_list<EnumMember> members, SpriteCategory sprites,
    bool cachesSprites, std::string_view keys)
    : m_members(members)
    , m_byWireText(members.size())
    , m_fallback(fallback)
    , m_spriteCategory(sprites)
    , m_cachesSprites(cachesSprites)
    , m_isFlagSet(std::ranges::all_of(m_members, IsFlag)) {
    std::ranges::stable_sort(m_members, {}, Order);
    assert(std::ranges::adjacent_find(m_members, {}, &EnumMember::value) == m_members.end());
    assert(Find(fallback) != nullptr);
    if (keys.data() != nullptr) {
        std::ranges::for_each(m_members, [&](EnumMember& error) { NameByRule(error, keys); });
    }
    std::iota(m_byWireText.begin(), m_byWireText.end(), std::uint16_t{0});
    std::ranges::stable_sort(m_byWireText, {}, [this](std::uint16_t i) { return m_members[i].WireText(); });
}

void EnumTable::NameByRule(EnumMember& error, std::string_view keys) {
    if (error.attributes.wire.empty()) {
        std::string& wire = m_texts.emplace_back();
        for (const char c : error.name) {
            const bool beginsWord = LowerCase(c) != c && !wire.empty();
            wire += beginsWord ? "_" : "";
            wire += UpperCase(c);
        }
        error.attributes.wire = wire;
    }
    if (error.attributes.locaKey.empty() && !keys.empty()) {
        error.attributes.locaKey = m_texts.emplace_back(keys).append(error.name);
    }
}

SpriteAttribute EnumTable::Sprite(const EnumMember& member) const {
    const EnumAttributes& attributes = member.attributes;
    std::string name(attributes.sprite);
    if (name.ends_with('.')) {
        name += member.WireText();
    }
    return {std::move(name), attributes.spriteCategory.value_or(m_spriteCategory), m_cachesSprites};
}

const EnumMember* EnumTable::Find(std::int64_t value) const {
    const auto found = std::ranges::lower_bound(m_members, static_cast<std::uint64_t>(value), {}, Order);
    return found != m_members.end() && found->value == value ? &*found : nullptr;
}

const EnumMember* EnumTable::FindWireText(std::string_view text) const {
    const EnumMember& last = m_members[m_lastFound.load(std::memory_order_relaxed)];
    if (last.WireText() == text) {
        return &last;
    }
    const auto wireText = [this](std::uint16_t i) { return m_members[i].WireText(); };
    const auto found = std::ranges::lower_bound(m_byWireText, text, {}, wireText);
    if (found == m_byWireText.end() || wireText(*found) != text) {
        return nullptr;
    }
    m_lastFound.store(*found, std::memory_order_relaxed);
    return &m_members[*found];
}

const EnumMember* EnumTable::FindWireTextIgnoringCase(std::string_view text) const {
    const auto found = std::ranges::find_if(m_members, [text](const EnumMember& member) {
        return std::ranges::equal(member.WireText(), text, {}, LowerCase, LowerCase);
    });
    return found != m_members.end() ? &*found : nullptr;
}

std::string EnumTable::NameText(std::int64_t value) const {
    if (const EnumMember* member = Find(value)) {
        return std::string(member->name);
    }
    std::string names;
    std::int64_t left = m_isFlagSet ? value : 0;
    for (const EnumMember& member : m_members) {
        if ((left & member.value) != 0) {
            left &= ~member.value;
            names += (names.empty() ? "" : ", ") + std::string(member.name);
        }
    }
    return left == 0 && !names.empty() ? names : std::to_string(value);
}

std::int64_t FallbackOf(const EnumTable& table) { return table.Fallback(); }

std::int64_t ReadEnum(JsonNode node, const EnumTable& table) {
    if (const std::string_view text = TextOf(node); !text.empty()) {
        const auto member = ParseMember(text, table);
        return member ? *member : ParseMembers(text, table).value_or(table.Fallback());
    }
    std::int64_t number = 0;
    return node.Kind() == JsonKind::Number && ReadJson(node, number) ? number : table.Fallback();
}

namespace detail {

std::string WireTextOf(const EnumTable& table, std::int64_t value) {
    const EnumMember* member = table.Find(value);
    return member != nullptr ? std::string(member->WireText()) : table.NameText(value);
}

std::int64_t MemberWithText(const EnumTable& table, std::string_view text, std::int64_t defaultValue) {
    const EnumMember* member = table.FindWireText(text);
    return member != nullptr ? member->value : defaultValue;
}

std::vector<std::int64_t> ValuesOf(const EnumTable& table) {
    std::vector<std::int64_t> values;
    for (const EnumMember& member : table.Members()) {
        values.push_back(member.value);
    }
    return values;
}

}  // namespace detail
}  // namespace zorna
