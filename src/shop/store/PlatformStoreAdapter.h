#pragma once

#include "core/streams/ReactiveProperty.h"
#include "core/streams/Subject.h"
#include "shop/store/IPhoneStore.h"

namespace zorna {

class GamingServicesStarter;

/// Opens the phone's store, and knows what it sells.
class PlatformStoreAdapter {
public:
    static constexpr const char* StoreName = "Google";

    PlatformStoreAdapter(IPhoneStore& store, GamingServicesStarter& services)
        : m_store(store)
        , m_services(services) {}

    /// Opens the store for these products. Whoever calls while it opens gets the same result.
    Observable<InitializationFailureReason> UpdateProducts(std::vector<std::string> productIds);
    /// What the store sells; nothing before it has opened.
    const std::vector<PlatformStoreProduct>& Products() const { return m_products; }
    /// A product of the store; nothing when it cannot be bought now.
    const PlatformStoreProduct* GetProduct(const std::string& id) const;

    void BuyProduct(const PlatformStoreProduct& product, const std::string& accountId) {
        m_store.Buy(product, accountId);
    }
    void ConfirmPendingPurchase(const PlatformStoreProduct& purchase) { m_store.Confirm(purchase); }
    Observable<PlatformStoreProduct> OnPurchaseSucceeded() const { return m_store.OnPurchased(); }
    Observable<IPhoneStore::Failure> OnPurchaseFailed() const { return m_store.OnFailed(); }

private:
    static Task<IPhoneStore::Catalogue> InitializePurchasingAsync(
        IPhoneStore& store, GamingServicesStarter& services, std::vector<std::string> productIds);

    IPhoneStore& m_store;
    GamingServicesStarter& m_services;
    std::vector<PlatformStoreProduct> m_products;
    /// The result of the opening that is under way.
    std::optional<Subject<InitializationFailureReason>> m_opening;
    Lifetime m_lifetime;
    std::shared_ptr<const void> m_alive = std::make_shared<char>();
};

}  // namespace zorna
