#pragma once

#include <string>
#include <string_view>

#include "core/container/AppWide.h"
#include "core/enums/SpriteAttribute.h"
#include "core/tasks/Task.h"

namespace zorna {

/// One of the client's built-in pictures. Its name is all that a screen needs to show it.
struct Sprite {
    std::string Name;
    bool operator==(const Sprite&) const = default;
};

/// Hands out the client's built-in pictures. Those of the atlases are there once `LoadAtlases` has ended.
class ISpriteProvider : public AppWide<ISpriteProvider> {
public:
    using Category = SpriteCategory;

    virtual ~ISpriteProvider() = default;

    /// Loads once, however many ask; a failure can be tried again.
    virtual Task<> LoadAtlases() = 0;
    virtual std::optional<Sprite> GetSprite(
        std::string_view spriteName, Category category, bool suppressNullSpriteLog = false) const = 0;
    virtual std::optional<Sprite> GetSprite(
        const SpriteAttribute& spriteAttribute, std::string_view suffix = {}) const = 0;

    /// The picture of an enumeration's member; `suffix` names a variant of it.
    template <Enumeration E>
    std::optional<Sprite> GetSprite(E member, std::string_view suffix = {}) const {
        const auto attribute = zorna::GetSprite(member);
        return attribute ? GetSprite(*attribute, suffix) : std::nullopt;
    }
};

}  // namespace zorna
