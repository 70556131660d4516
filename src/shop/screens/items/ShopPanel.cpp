#include "shop/screens/items/ShopPanel.h"

#include "core/streams/Combine.h"
#include "planet/models/PlanetModel.h"
#include "shop/controllers/ShopController.h"
#include "shop/models/ItemModel.h"
#include "shop/records/BuffExtensions.h"
#include "shop/screens/items/DescriptionBase.h"
#include "ui/cells/lists/LoadedList.h"
#include "ui/kit/components/Injects.h"

namespace zorna {
namespace {
const Injects<ShopPanel> kInjects;
}

void ShopPanel::InjectDependencies(ShopController& shop, const ItemModel& items, const PlanetModel& planet) {
    m_shop = &shop;
    m_items = &items;
    m_planet = &planet;
}

void ShopPanel::OnCreated() {
    BaseSubPanel::OnCreated();
    m_description->LookIn(m_items->ShopItems());
    m_list->LoadWith([this] { return m_shop->UpdateShopItems(); });
}

void ShopPanel::OnEnabled() {
    BaseSubPanel::OnEnabled();
    WhenAny(m_items->ShopItems(), m_planet->Buffs())
        .Subscribe([this](Unit) {
            m_faces.clear();
            for (const ShopItem& item : m_items->ShopItems().Value()) {
                m_faces.append(
                    QVariant::fromValue(ItemFace(item, BuffExtensions::BuffOf(m_planet->Buffs().Value(), item.Id()))));
            }
            emit ItemsChanged();
        })
        .WhileEnabled(this);
}

}  // namespace zorna

#include "moc_ShopPanel.cpp"
