#include "shop/screens/items/ShopPanel.h"

#include <algorithm>

#include "shop/controllers/ShopController.h"
#include "shop/models/ItemModel.h"
#include "shop/screens/items/DescriptionBase.h"
#include "ui/cells/lists/LoadedList.h"

namespace zorna {

ShopPanel::ShopPanel() {
    connect(this, &ShopPanel::ColumnsChanged, this, [this] {
        if (IsEnabledInHierarchy()) {
            Filter();
        }
    });
}

void ShopPanel::UpdateHeader(BaseHeader& header) {
    EnableGameHeader(ButtonType::None);
    header.TitleTextField()->Localize(TitleKey());
    ShowPlace(header);
}

void ShopPanel::OnCreated() {
    ItemsPanel::OnCreated();
    Description().LookIn(Items().ShopItems());
    List().LoadWith([this] { return m_shop->UpdateShopItems(); });
}

ShopItems ShopPanel::AllItems() const { return Items().ShopItems().Value(); }

/// Shows what is cheaper today. Neither category nor search changes that.
void ShopPanel::ShowTopDeals() {
    QVariantList deals;
    for (const Listed& listed : All()) {
        if (listed.IsTopDeal) {
            deals.append(QVariant::fromValue(listed.Face));
        }
    }
    if (m_topDeals != deals) {
        m_topDeals = std::move(deals);
        emit TopDealsChanged();
    }
}

void ShopPanel::ShowItems(const std::vector<const Listed*>& items) {
    ShowTopDeals();
    // Rows stay where they are and take other items, so that a filter makes no new tiles.
    std::vector<QVariant> rows;
    const auto columns = static_cast<std::size_t>(std::max(m_columns, 1));
    for (std::size_t first = 0; first < items.size(); first += columns) {
        QVariantList row;
        for (std::size_t place = first; place < std::min(first + columns, items.size()); ++place) {
            row.append(QVariant::fromValue(items[place]->Face));
        }
        rows.push_back(QVariant::fromValue(row));
    }
    ShownRows().Show(std::move(rows));
}

}  // namespace zorna

#include "moc_ShopPanel.cpp"
