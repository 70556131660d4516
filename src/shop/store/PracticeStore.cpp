#include "shop/store/PracticeStore.h"

#include <algorithm>

#include "api/interceptors/ApiErrorInterceptor.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<PlatformStoreProduct>() {
    using T = PlatformStoreProduct;
    static const RecordTable table = TableFor<T>({
        {"id", &T::Id},
        {"title", &T::Name},
        {"price", &T::LocalizedPrice},
        {"currency", &T::IsoCurrencyCode},
        {"receipt", &T::Receipt},
        {"account", &T::AccountId},
    });
    return table;
}

namespace {

using namespace std::chrono_literals;

/// How long until a payment that takes its time is looked for.
constexpr auto kLook = 10s;

}  // namespace

PracticeStore::PracticeStore(ITransport& transport, std::string address)
    : m_client(ApiType::None, transport) {
    m_client.SetBaseUrl(std::move(address));
    m_client.AddInterceptor(std::make_shared<ApiErrorInterceptor>());
}

Task<IPhoneStore::Catalogue> PracticeStore::Open(std::vector<std::string> productIds) {
    const std::weak_ptr<const void> alive = m_alive;
    const auto answer = co_await m_client.GetAsync("products", {}, {});
    Catalogue catalogue;
    if (!answer->Succeeded()) {
        catalogue.Problem = InitializationFailureReason::PurchasingUnavailable;
        co_return catalogue;
    }
    catalogue.Products = answer->Get<Products>().value_or(Products());
    if (productIds.empty() || catalogue.Products.empty()) {
        catalogue.Problem = InitializationFailureReason::NoProductsAvailable;
    }
    if (!alive.expired()) {
        TellOpenPurchases();
    }
    co_return catalogue;
}

void PracticeStore::Buy(const PlatformStoreProduct& product, const std::string& accountId) {
    const JsonObject order{{"product", product.Id}, {"account", accountId}};
    WhenAnswered(m_client.PostAsync("purchases", order, {}, {}), [this, id = product.Id](const ApiResponse& answer) {
        constexpr std::int64_t kPaidLater = 202;
        const FailureReason reason = answer.ResolveError(FailureReason::Unknown);
        if (answer.Code() == kPaidLater) {
            m_failed.OnNext({id, FailureReason::PurchasePending});
            LookLater();
        } else if (answer.Succeeded()) {
            m_purchased.OnNext(answer.Get<PlatformStoreProduct>().value_or(PlatformStoreProduct{.Id = id}));
        } else if (reason != FailureReason::Unknown) {
            m_failed.OnNext({id, reason});
        } else {
            LookFor(id);
        }
    });
}

void PracticeStore::LookFor(const std::string& productId) {
    TellOpenPurchases([this, productId](const Products* open) {
        if (open == nullptr) {
            m_failed.OnNext({productId, FailureReason::PurchasePending});
            LookLater();
        } else if (std::ranges::count(*open, productId, &PlatformStoreProduct::Id) == 0) {
            m_failed.OnNext({productId, FailureReason::Unknown});
        }
    });
}

void PracticeStore::Confirm(const PlatformStoreProduct& purchase) {
    const JsonObject confirmed{{"token", purchase.TransactionId()}};
    WhenAnswered(m_client.PostAsync("confirmations", confirmed, {}, {}), [](const ApiResponse&) {});
}

void PracticeStore::TellOpenPurchases(std::function<void(const Products*)> then) {
    WhenAnswered(m_client.GetAsync("purchases", {}, {}), [this, then = std::move(then)](const ApiResponse& answer) {
        const auto open = answer.Succeeded() ? answer.Get<Products>() : std::nullopt;
        for (const PlatformStoreProduct& purchase : open.value_or(Products())) {
            m_purchased.OnNext(purchase);
        }
        if (then) {
            then(open ? &*open : nullptr);
        }
    });
}

void PracticeStore::LookLater() {
    m_look = Clock::Current().After(kLook, [this] { TellOpenPurchases(); });
}

void PracticeStore::WhenAnswered(const ApiTask& request, std::function<void(const ApiResponse&)> then) {
    request.WhenFinished([request, then = std::move(then), alive = std::weak_ptr(m_alive)] {
        if (!alive.expired() && !request.Exception()) {
            then(*request.Result());
        }
    });
}

}  // namespace zorna
