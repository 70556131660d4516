#include "shop/records/PurchasableItems.h"

#include <fmt/format.h>

#include <algorithm>
#include <tuple>

#include "core/enums/EnumTable.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/formatting/Numbers.h"
#include "core/json/Record.h"
#include "core/json/TimeForms.h"
#include "core/time/ServerDateTime.h"

namespace zorna {

template <>
const EnumTable& TableOf<DisplayModifiersType>() {
    using enum DisplayModifiersType;
    static const EnumTable table(Unknown,
        {
            {HappyHour, "HappyHour", {.wire = "happyHour"}},
            {QuantityBonus, "QuantityBonus", {.wire = "quantityBonus"}},
            {Unknown, "Unknown"},
        });
    return table;
}

template <>
const RecordTable& Wire<DisplayModifier>() {
    using T = DisplayModifier;
    static const RecordTable table = TableFor<T>({
        {"type", &T::Type},
        {"bonusPercent", &T::BonusPercent},
        {"originalResources", &T::OriginalResources},
        {"startTime", &T::StartTime, UnixTime(), FieldOption::LeaveOutWhenAbsent},
        {"endTime", &T::EndTime, UnixTime(), FieldOption::LeaveOutWhenAbsent},
    });
    return table;
}

template <>
const RecordTable& Wire<PurchasableItem>() {
    using T = PurchasableItem;
    static const RecordTable table = TableFor<T>({
        {"id", &T::Id},
        {"image", &T::Image},
        {"resources", &T::Resources},
        {"displayModifiers", &T::DisplayModifiers},
    });
    return table;
}

std::string PurchasableItem::DisplayImage() const {
    constexpr std::int32_t kPictures = 6;
    return fmt::format("dm{}", std::clamp(Index + 1, 1, kPictures));
}

zorna::Size PurchasableItem::Size() const {
    return Index < 2 ? zorna::Size::Small : Index < 4 ? zorna::Size::Medium : zorna::Size::Large;
}

const PlayerResource* PurchasableItem::DarkMatter() const {
    const auto found = std::ranges::find(Resources, ResourceType::DarkMatter, &PlayerResource::ResourceType);
    return found != Resources.end() ? &*found : nullptr;
}

bool PurchasableItem::operator==(const PurchasableItem& other) const {
    return std::tie(Id, Resources, DisplayModifiers) == std::tie(other.Id, other.Resources, other.DisplayModifiers) &&
           DisplayImage() == other.DisplayImage();
}

PurchasableItems Numbered(PurchasableItems items) {
    std::int32_t index = 0;
    for (PurchasableItem& item : items) {
        item.Index = index++;
    }
    return items;
}

std::int32_t HappyHourBonus(const PurchasableItems& items) {
    std::int32_t largest = 0;
    for (const PurchasableItem& item : items) {
        for (const DisplayModifier& modifier : item.DisplayModifiers) {
            if (modifier.Type == DisplayModifiersType::HappyHour) {
                largest = std::max(largest, modifier.BonusPercent);
            }
        }
    }
    return largest;
}

PurchasableItems WithoutPast(PurchasableItems items) {
    const TimePoint now = ServerDateTime::UtcNow();
    for (PurchasableItem& item : items) {
        std::erase_if(item.DisplayModifiers, [&](const DisplayModifier& modifier) {
            const bool hasEnded = modifier.EndTime && *modifier.EndTime <= now;
            if (hasEnded && !modifier.OriginalResources.empty()) {
                item.Resources = modifier.OriginalResources;
            }
            return hasEnded;
        });
    }
    return items;
}

std::vector<TimePoint> EndsOf(const PurchasableItems& items) {
    std::vector<TimePoint> ends;
    for (const PurchasableItem& item : items) {
        for (const DisplayModifier& modifier : item.DisplayModifiers) {
            if (modifier.EndTime) {
                ends.push_back(*modifier.EndTime);
            }
        }
    }
    return ends;
}

const PurchasableItem* Find(const PurchasableItems& items, const std::string& id) {
    const auto found = std::ranges::find(items, id, &PurchasableItem::Id);
    return found != items.end() ? &*found : nullptr;
}

namespace PurchasableItemExtensions {

std::string GetProductName(const PurchasableItem& item) {
    std::string name;
    for (const PlayerResource& resource : item.Resources) {
        name += fmt::format(
            "{}{} {}", name.empty() ? "" : ", ", ToStringWithCulture(resource.Amount), Localize(resource.ResourceType));
    }
    return name;
}

std::string GetProductImage(const PurchasableItem& item) { return item.DisplayImage() + "_orb"; }

std::string GetFrame(const PurchasableItem& item) {
    constexpr const char* kFrames[] = {"Bronze", "Silver", "Gold"};
    return std::string("IAP_Tile_Frame_") + kFrames[static_cast<int>(item.Size())];
}

}  // namespace PurchasableItemExtensions

}  // namespace zorna
