#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <string_view>

#include "core/enums/SpriteAttribute.h"
#include "core/enums/Unknown.h"

namespace zorna {

enum class PlayerClassTypes : std::int32_t;

enum class WidgetSize : std::int32_t { Unknown = -1, Full, Compact };

/// What a member of an enumeration carries with it. Name only what the member has, in this order.
struct EnumAttributes {
    /// The text that stands for the member on the wire; its own name when there is none.
    std::string_view wire{};
    /// The key of its display text, and what fills the text's one placeholder.
    std::string_view locaKey{};
    std::string_view locaParameter{};
    /// The name of its sprite; one that ends in a dot goes on with the wire text.
    std::string_view sprite{};
    /// Where the sprite is, when it is not where the table's other sprites are.
    std::optional<SpriteCategory> spriteCategory{};
    /// One code point of the icon font, in UTF-8.
    std::string_view fontAwesome{};
    /// A colour in hexadecimal form.
    std::string_view color{};
    std::array<std::string_view, 4> groups{};
    NewsFeedType newsFeed = kUnknown<NewsFeedType>;
    WidgetSize widgetSize = WidgetSize::Unknown;
    /// The class that a player needs for it; 0 is none.
    PlayerClassTypes playerClass{};
    bool cannotDemolish = false;
    bool isLifeformFeature = false;
    bool supportsTechLevel = false;
    bool hasNoDetails = false;
    /// The member never decides which error the player sees, nor stands in a list of options.
    bool ignore = false;
};

}  // namespace zorna
