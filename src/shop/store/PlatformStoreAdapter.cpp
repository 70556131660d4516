#include "shop/store/PlatformStoreAdapter.h"

#include <algorithm>

#include "core/logging/Log.h"
#include "core/time/FrameLoop.h"
#include "shell/analytics/GamingServicesStarter.h"

namespace zorna {

Observable<InitializationFailureReason> PlatformStoreAdapter::UpdateProducts(std::vector<std::string> productIds) {
    if (m_opening) {
        return *m_opening;
    }
    const Subject<InitializationFailureReason> ended;
    m_opening = ended;
    ended.Subscribe([this](InitializationFailureReason) { m_opening.reset(); }).AddTo(m_lifetime);
    const auto opening = InitializePurchasingAsync(m_store, m_services, std::move(productIds));
    opening.WhenFinished([this, opening, ended, alive = std::weak_ptr(m_alive)] {
        if (alive.expired()) {
            return;
        }
        if (opening.Exception()) {
            LogException(opening.Exception());
        }
        const auto catalogue =
            opening.Exception() ? IPhoneStore::Catalogue{InitializationFailureReason::Unknown, {}} : opening.Result();
        m_products = catalogue.Products;
        OnNextOnce(ended, catalogue.Problem);
    });
    return ended;
}

Task<IPhoneStore::Catalogue> PlatformStoreAdapter::InitializePurchasingAsync(
    IPhoneStore& store, GamingServicesStarter& services, std::vector<std::string> productIds) {
    if (!services.IsInitialized()) {
        co_await services.InitializeAsync();
    }
    co_return co_await store.Open(std::move(productIds));
}

const PlatformStoreProduct* PlatformStoreAdapter::GetProduct(const std::string& id) const {
    const auto found = std::ranges::find(m_products, id, &PlatformStoreProduct::Id);
    return found != m_products.end() ? &*found : nullptr;
}

}  // namespace zorna
