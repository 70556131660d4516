#include "core/enums/EnumAttributeReaders.h"

namespace zorna {

const EnumAttributes& detail::AttributesOf(const EnumTable& table, std::int64_t value) {
    static const EnumAttributes none;
    const EnumMember* member = table.Find(value);
    return member != nullptr ? member->attributes : none;
}

std::string detail::LocaKeyOf(const EnumTable& table, std::int64_t value) {
    const std::string_view key = AttributesOf(table, value).locaKey;
    return key.empty() ? table.NameText(value) : std::string(key);
}

Localizable detail::LocalizableOf(const EnumTable& table, std::int64_t value) {
    const EnumAttributes& attributes = AttributesOf(table, value);
    Localizable text(std::string(attributes.locaKey));
    if (!attributes.locaParameter.empty()) {
        text.Parameters.emplace_back(std::string(attributes.locaParameter));
    }
    return text;
}

std::optional<SpriteAttribute> detail::SpriteOf(const EnumTable& table, std::int64_t value) {
    const EnumMember* member = table.Find(value);
    const bool hasSprite = member != nullptr && !member->attributes.sprite.empty();
    return hasSprite ? std::optional(table.Sprite(*member)) : std::nullopt;
}

}  // namespace zorna
