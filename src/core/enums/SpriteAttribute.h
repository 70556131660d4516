#pragma once

#include <optional>

#include "core/enums/Enumeration.h"

namespace zorna {

/// Where a sprite's picture comes from.
enum class SpriteCategory : std::int32_t { Ui, Wendmark, Game, MainScene, Resources, ProfileImages };

struct SpriteAttribute {
    std::string Name;
    SpriteCategory Category = SpriteCategory::Game;
    /// The picture is kept once it was fetched.
    bool Cached = false;
    bool operator==(const SpriteAttribute&) const = default;
};

namespace detail {
std::optional<SpriteAttribute> SpriteOf(const EnumTable& table, std::int64_t value, std::string_view suffix);
}

/// Where the picture of an enumeration's member is; `suffix` names a variant of it.
template <Enumeration E>
std::optional<SpriteAttribute> GetSprite(E value, std::string_view suffix = {}) {
    return detail::SpriteOf(TableOf<E>(), static_cast<std::int64_t>(value), suffix);
}

}  // namespace zorna
