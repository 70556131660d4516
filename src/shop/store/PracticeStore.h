#pragma once

#include "api/transport/RestClient.h"
#include "core/streams/Subject.h"
#include "core/time/Clock.h"
#include "shop/store/IPhoneStore.h"

namespace zorna {

/// The store of a practice server, where nobody pays anything.
class PracticeStore final : public IPhoneStore {
public:
    PracticeStore(ITransport& transport, std::string address);

    Task<Catalogue> Open(std::vector<std::string> productIds) override;
    void Buy(const PlatformStoreProduct& product, const std::string& accountId) override;
    void Confirm(const PlatformStoreProduct& purchase) override;
    Observable<PlatformStoreProduct> OnPurchased() const override { return m_purchased; }
    Observable<Failure> OnFailed() const override { return m_failed; }

private:
    using Products = std::vector<PlatformStoreProduct>;

    /// Tells all purchases that are paid and not confirmed. `then` gets nothing when they could not be read.
    void TellOpenPurchases(std::function<void(const Products*)> then = {});
    /// The answer to a purchase was lost: looks whether the product was sold.
    void LookFor(const std::string& productId);
    void LookLater();
    /// Runs `then` with the answer, unless this store is gone by then.
    void WhenAnswered(const ApiTask& request, std::function<void(const ApiResponse&)> then);

    RestClient m_client;
    Subject<PlatformStoreProduct> m_purchased;
    Subject<Failure> m_failed;
    Subscription m_look;
    std::shared_ptr<const void> m_alive = std::make_shared<char>();
};

}  // namespace zorna
