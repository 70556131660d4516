#pragma once

#include "core/enums/Enumeration.h"
#include "core/results/Localizable.h"

namespace zorna {

namespace detail {
std::string LocaKeyOf(const EnumTable& table, std::int64_t value);
Localizable LocalizableOf(const EnumTable& table, std::int64_t value);
std::string Localize(std::string_view key, const TextParameters& parameters);
std::string SpriteNameOf(const EnumTable& table, std::int64_t value);
}  // namespace detail

/// The key of the member's display text; its name when it has none.
template <Enumeration E>
std::string GetLocaKey(E value) {
    return detail::LocaKeyOf(TableOf<E>(), static_cast<std::int64_t>(value));
}
/// The key with what fills the text's placeholder; empty when the member has none.
template <Enumeration E>
Localizable GetLocalizable(E value) {
    return detail::LocalizableOf(TableOf<E>(), static_cast<std::int64_t>(value));
}

/// The name of the member's picture, if it has one.
template <Enumeration E>
std::string GetSpriteName(E value) {
    return detail::SpriteNameOf(TableOf<E>(), static_cast<std::int64_t>(value));
}

/// The member's display text in the player's language.
template <Enumeration E>
std::string Localize(E value, const TextParameters& parameters = {}) {
    return detail::Localize(GetLocaKey(value), parameters);
}

}  // namespace zorna
