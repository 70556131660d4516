#pragma once

#include <QVariant>
#include <optional>

#include "core/enums/Shop.h"
#include "core/streams/Subscription.h"
#include "shop/records/ResourcePackages.h"
#include "ui/cells/numbers/StorageFace.h"
#include "ui/cells/offers/PriceButton.h"
#include "ui/inputs/amounts/AmountInput.h"

namespace zorna {

class Purchases;
class ResourcesModel;
class ResourceShopModel;
class ShopController;

/// One resource of the market: its storage, how much of it is bought, and for how much. Until the player has typed an
/// amount, it is all that fits in.
class SingleResourceEntry : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(SingleResourceEntryBase)
    /// The resource as the server calls it: "metal".
    Q_PROPERTY(QString resource READ Resource WRITE SetResource)
    Q_PROPERTY(zorna::AmountInput* input MEMBER m_input)
    Q_PROPERTY(zorna::PriceButton* buyButton MEMBER m_buyButton)
    Q_PROPERTY(zorna::StorageFace storage READ Storage NOTIFY Changed)
    /// The resource is cheaper than usual.
    Q_PROPERTY(bool discounted MEMBER m_isDiscounted NOTIFY Changed)
    /// The planet has no room for more of the resource.
    Q_PROPERTY(bool full MEMBER m_isFull NOTIFY Changed)

public:
    /// The name under which `Purchases` knows all of these offers. Each adds the name of its resource.
    static constexpr const char* kAll = "resources";

    PurchaseResource Wanted() const { return {m_type, m_amount}; }
    std::int64_t Costs() const { return m_costs; }
    bool IsFull() const { return m_isFull; }

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    QString Resource() const { return QString::fromStdString(ToEnumMemberString(m_type)); }
    void SetResource(const QString& resource);
    StorageFace Storage() const { return m_storage; }
    std::string OfferName() const { return std::string(kAll) + ' ' + ToEnumMemberString(m_type); }
    void Update();
    void Buy();

    Service<const ResourcesModel> m_resources{this};
    Service<const ResourceShopModel> m_packages{this};
    Service<ShopController> m_shop{this};
    Service<Purchases> m_purchases{this};
    AmountInput* m_input = nullptr;
    PriceButton* m_buyButton = nullptr;
    BoughtResourceType m_type = BoughtResourceType::None;
    /// The amount that the player has typed. It stays when there is no room for it, or no price, for a while.
    std::optional<std::int64_t> m_chosen;
    std::int64_t m_costs = 0;
    std::int64_t m_amount = 0;
    std::int64_t m_max = 0;
    StorageFace m_storage;
    Lifetime m_lifetime;
    bool m_isDiscounted = false;
    bool m_isFull = false;
    bool m_isUpdating = false;
};

}  // namespace zorna
