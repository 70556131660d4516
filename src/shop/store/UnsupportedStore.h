#pragma once

#include "shop/store/IPhoneStore.h"

namespace zorna {

/// Stands in on a platform without a store.
class UnsupportedStore final : public IPhoneStore {
public:
    Task<Catalogue> Open(std::vector<std::string>) override {
        return FromSync(Catalogue{InitializationFailureReason::PurchasingUnavailable, {}});
    }
    void Buy(const PlatformStoreProduct&, const std::string&) override {}
    void Confirm(const PlatformStoreProduct&) override {}
    Observable<PlatformStoreProduct> OnPurchased() const override { return {}; }
    Observable<Failure> OnFailed() const override { return {}; }
};

}  // namespace zorna
