#include "shop/screens/store/ProductFace.h"

#include <algorithm>

#include "core/enums/Resources.h"
#include "core/formatting/Numbers.h"
#include "planet/records/Cost.h"
#include "shop/records/PurchasableItems.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {
namespace {

QString InWords(const PlayerResource& resource) {
    return PriceFace(Cost{resource.ResourceType, resource.Amount}).Words();
}

}  // namespace

ProductFace::ProductFace(const PurchasableItem& item)
    : Id(ToText(item.Id))
    , Sprite(ToText(item.DisplayImage()))
    , Price(item) {
    if (const PlayerResource* darkMatter = item.DarkMatter()) {
        Amount = InWords(*darkMatter);
    }
    if (item.DisplayModifiers.empty() || item.DisplayModifiers.front().BonusPercent < 1) {
        return;
    }
    const DisplayModifier& modifier = item.DisplayModifiers.front();
    const auto usual =
        std::ranges::find(modifier.OriginalResources, ResourceType::DarkMatter, &PlayerResource::ResourceType);
    if (usual != modifier.OriginalResources.end()) {
        Bonus = ToText(ToPercentWithCulture(modifier.BonusPercent));
        UsualAmount = InWords(*usual);
    }
}

}  // namespace zorna

#include "moc_ProductFace.cpp"
