#pragma once

#include "shop/screens/market/SingleResourceEntry.h"

namespace zorna {

class PlayerModel;

/// Sells resources for Dide Zizara, each by itself or all at once. It stands in the screen of the resource merchant.
class ResourceMarket : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// Qt's compiler of looks misreads a list of their own type.
    Q_PROPERTY(QList<QObject*> entries READ Entries WRITE SetEntries)
    Q_PROPERTY(zorna::PriceButton* bulkButton MEMBER m_bulkButton)
    /// The prices have been read.
    Q_PROPERTY(bool known MEMBER m_isKnown NOTIFY Changed)
    Q_PROPERTY(bool loading MEMBER m_isLoading NOTIFY Changed)

public:
    Q_INVOKABLE void UpdateResourceShop();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    QList<QObject*> Entries() const { return {m_entries.begin(), m_entries.end()}; }
    void SetEntries(const QList<QObject*>& entries);
    std::int64_t Costs() const;
    void ShowCosts();
    void BuyAll();

    Service<const ResourceShopModel> m_packages{this};
    Service<const PlayerModel> m_player{this};
    Service<ShopController> m_shop{this};
    Service<Purchases> m_purchases{this};
    QList<SingleResourceEntry*> m_entries;
    PriceButton* m_bulkButton = nullptr;
    Lifetime m_lifetime;
    bool m_isKnown = false;
    bool m_isLoading = false;
};

}  // namespace zorna
