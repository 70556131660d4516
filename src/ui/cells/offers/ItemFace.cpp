#include "ui/cells/offers/ItemFace.h"

#include "api/records/spaceobjects/Buffs.h"
#include "api/staticdata/records/Item.h"
#include "core/enums/EnumTexts.h"
#include "core/localization/WordTables.h"
#include "shop/records/ShopItem.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {
namespace {

const char* ToneOf(ItemRarity rarity) {
    switch (rarity) {
        case ItemRarity::Uncommon:
        case ItemRarity::Unknown:
            return "good";
        case ItemRarity::Common:
            return "label";
        case ItemRarity::Epic:
            return "premium";
        case ItemRarity::Buddy:
            return "warning";
        default:
            return "chosen";
    }
}

}  // namespace

ItemFace::ItemFace(const ShopItem& item, const Buff* buff)
    : Id(QString::fromStdString(item.Id()))
    , Price(item.Price)
    , Held(item.InventoryAmount > 0 ? ToText(item.InventoryAmount) : "")
    , IsActive(buff != nullptr) {
    if (item.StaticItem) {
        Name = QString::fromStdString(item.StaticItem->Name);
        Image = QVariant::fromValue(item.StaticItem->ImageData());
        const ItemRarity rarity = item.StaticItem->Rarity;
        Tone = ToneOf(rarity);
        RarityKey = rarity != ItemRarity::Unknown ? QString::fromStdString(GetLocaKey(rarity)) : "";
    }
    if (buff != nullptr) {
        End = buff->EndTime();
        Stays = !buff->EffectEndTime;
    }
    if (item.CanExpire()) {
        Expiry = *item.ExpirationTime;
        Expires = true;
    }
}

QString ItemFace::Marks() const {
    QStringList marks;
    if (!Held.isEmpty()) {
        marks.append(ToText(WordTables::Text("PlanetOverview.SideBar.Inventory")) + ' ' + Held);
    }
    if (IsActive) {
        marks.append(ToText(WordTables::Text("Shop.Category.Active")));
    }
    return marks.join(", ");
}

}  // namespace zorna

#include "moc_ItemFace.cpp"
