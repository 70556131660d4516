#include "core/enums/EnumAttributeReaders.h"

#include "core/enums/Classes.h"
#include "core/enums/EnumTable.h"
#include "core/enums/NewsFeedType.h"
#include "core/localization/ILocalizationProvider.h"

namespace zorna {

const EnumAttributes& detail::AttributesOf(const EnumTable& table, std::int64_t value) {
    static const EnumAttributes none;
    const EnumMember* member = table.Find(value);
    return member != nullptr ? member->attributes : none;
}

std::string detail::LocaKeyOf(const EnumTable& table, std::int64_t value) {
    const std::string_view key = AttributesOf(table, value).locaKey;
    return key.data() == nullptr ? table.NameText(value) : std::string(key);
}

Localizable detail::LocalizableOf(const EnumTable& table, std::int64_t value) {
    const EnumAttributes& attributes = AttributesOf(table, value);
    Localizable text(std::string(attributes.locaKey));
    if (!attributes.locaParameter.empty()) {
        text.Parameters.emplace_back(std::string(attributes.locaParameter));
    }
    return text;
}

std::optional<SpriteAttribute> detail::SpriteOf(const EnumTable& table, std::int64_t value, std::string_view suffix) {
    const EnumMember* member = table.Find(value);
    if (member == nullptr || member->attributes.sprite.empty()) {
        return {};
    }
    SpriteAttribute sprite = table.Sprite(*member);
    sprite.Name += suffix;
    return sprite;
}

std::string detail::SpriteNameOf(const EnumTable& table, std::int64_t value) {
    return SpriteOf(table, value, {}).value_or(SpriteAttribute()).Name;
}

std::string detail::Localize(std::string_view key, const TextParameters& parameters) {
    const ILocalizationProvider* texts = ILocalizationProvider::FindCurrent();
    return texts != nullptr ? texts->LocalizeKey(key, parameters) : "";
}

}  // namespace zorna
