#include "shop/screens/items/InventoryOverview.h"

#include <algorithm>

#include "core/enums/panels/ShopPanels.h"
#include "core/streams/Combine.h"
#include "planet/models/PlanetModel.h"
#include "player/controllers/PlayerController.h"
#include "shop/controllers/ShopController.h"
#include "shop/models/ItemModel.h"
#include "shop/records/BuffExtensions.h"
#include "shop/screens/items/DescriptionBase.h"
#include "ui/cells/lists/LoadedList.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

void InventoryOverview::OnCreated() {
    ItemsPanel::OnCreated();
    // Items that work on the planet count as held, so that the sheet stays open when the last one has been used.
    WhenAny(Items().ShopItems(), Items().InventoryItems(), Planet().Buffs())
        .Subscribe([this](Unit) { m_held = AllItems(); })
        .AddTo(m_lifetime);
    Description().LookIn(m_held);
    List().LoadWith([this] {
        m_shop->UpdateShopItems();
        return m_players->UpdateInventoryItems();
    });
}

void InventoryOverview::OnEnabled() {
    ItemsPanel::OnEnabled();
    Items()
        .InventoryItems()
        .Subscribe([this](const ShopItems& items) {
            std::vector<TimePoint> ends;
            for (const ShopItem& item : items) {
                if (item.CanExpire()) {
                    ends.push_back(*item.ExpirationTime);
                }
            }
            m_nextEnd.WaitForEach(std::move(ends));
        })
        .WhileEnabled(this);
}

void InventoryOverview::GoToShop() { Panels().GoTo(Game_HomePlanet_Overview_DarkMatterShop); }

void InventoryOverview::LookAgain() { m_players->UpdateInventoryItems(); }

void InventoryOverview::OnDisabled() { m_nextEnd.WaitFor({}); }

ShopItems InventoryOverview::AllItems() const {
    ShopItems all = Items().InventoryItems().Value();
    for (ShopItem& item : all) {
        // The player pays what the shop asks, whatever price the inventory names.
        if (const ShopItem* sold = GetById(Items().ShopItems().Value(), item.Id())) {
            item.Price = sold->Price;
        }
    }
    for (const Buff& buff : BuffExtensions::NotInInventory(Planet().Buffs().Value(), all)) {
        all.push_back(BuffExtensions::ToShopItem(buff, Items().ShopItems().Value()));
    }
    std::erase_if(all, [](const ShopItem& item) { return item.HasCategory(ShopItem::ProfileId) || item.IsExpired(); });
    return all;
}

void InventoryOverview::ShowItems(const std::vector<const Listed*>& items) {
    std::vector<QVariant> rows;
    std::ranges::transform(
        items, std::back_inserter(rows), [](const Listed* item) { return QVariant::fromValue(item->Face); });
    ShownRows().Show(std::move(rows));
}

}  // namespace zorna

#include "moc_InventoryOverview.cpp"
