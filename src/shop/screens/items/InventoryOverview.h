#pragma once

#include "core/time/NextEnd.h"
#include "shop/screens/items/ItemsPanel.h"

namespace zorna {

class PlayerController;
class ShopController;

/// The items that the player holds, and those that work on the planet.
class InventoryOverview : public ItemsPanel {
    Q_OBJECT
    QML_ELEMENT

public:
    Q_INVOKABLE void GoToShop();

protected:
    const char* TitleKey() const override { return "PlanetOverview.SideBar.Inventory"; }
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    ShopItems AllItems() const override;
    void ShowItems(const std::vector<const Listed*>& items) override;

private:
    void LookAgain();

    Service<PlayerController> m_players{this};
    Service<ShopController> m_shop{this};
    ReactiveProperty<ShopItems> m_held;
    NextEnd m_nextEnd{[this] { LookAgain(); }};
    Lifetime m_lifetime;
};

}  // namespace zorna
