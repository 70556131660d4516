#pragma once

#include "shop/screens/items/ItemsPanel.h"

namespace zorna {

class ShopController;

/// What the shop sells.
class ShopPanel : public ItemsPanel {
    Q_OBJECT
    QML_ELEMENT
    /// How many tiles stand beside each other.
    Q_PROPERTY(int columns MEMBER m_columns NOTIFY ColumnsChanged)
    /// `ItemFace` each.
    Q_PROPERTY(QVariantList topDeals MEMBER m_topDeals NOTIFY TopDealsChanged)

public:
    ShopPanel();

    void UpdateHeader(BaseHeader& header) override;

signals:
    void ColumnsChanged();
    void TopDealsChanged();

protected:
    const char* TitleKey() const override { return "BottomPanel.Shop"; }
    void OnCreated() override;
    ShopItems AllItems() const override;
    void ShowItems(const std::vector<const Listed*>& items) override;

private:
    void ShowTopDeals();

    Service<ShopController> m_shop{this};
    QVariantList m_topDeals;
    int m_columns = 3;
};

}  // namespace zorna
