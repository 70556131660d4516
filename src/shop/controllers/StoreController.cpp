#include "shop/controllers/StoreController.h"

#include <algorithm>

#include "account/lobby/VadApiServiceProvider.h"
#include "account/models/UserModel.h"
#include "api/endpoints/SystemEndpoints.h"
#include "api/responses/ApiResponseExtensions.h"
#include "core/configuration/IConfigurationProvider.h"
#include "core/enums/EnumTexts.h"
#include "core/formatting/Numbers.h"
#include "core/logging/Log.h"
#include "core/streams/FirstOrNone.h"
#include "shop/models/StoreModel.h"
#include "shop/store/PlatformStoreAdapter.h"

namespace zorna {
namespace {

/// How the lobby has taken a purchase.
FailureReason ReasonOf(const ApiResponse& answer) {
    using enum FailureReason;
    if (answer.Succeeded()) {
        return None;
    }
    if (ApiResponseExtensions::IsClientConnectionError(answer)) {
        return NetworkError;
    }
    const FailureReason reason = answer.ResolveError(Unknown);
    // An error that is not one of the lobby's own still means that the purchase is paid.
    return reason >= ServiceError && reason <= NotImplemented ? reason : ServiceError;
}

/// The purchase is credited, or never will be.
bool IsSettled(FailureReason reason) {
    using enum FailureReason;
    const bool isAnswer = reason >= ServiceError && reason <= NotImplemented;
    return reason == None || (isAnswer && std::ranges::count(StoreController::RetryableErrors, reason) == 0);
}

}  // namespace

const std::vector<FailureReason> StoreController::RetryableErrors{FailureReason::Unauthorized,
    FailureReason::AccountBanned, FailureReason::ServerLoginNotPossible, FailureReason::UserNotAllowed,
    FailureReason::GameEnvironmentAccessDenied, FailureReason::IncompatibleAppVersion, FailureReason::TooManyRequests,
    FailureReason::InternalServerError, FailureReason::ServiceError, FailureReason::PurchasePending};

bool StorePurchase::IsRefused() const { return Reason != FailureReason::None && IsSettled(Reason); }

bool StorePurchase::MayBePaid() const {
    using enum FailureReason;
    return !IsSettled(Reason) && (Product.HasReceipt() || Reason == NoReceipt || Reason == PurchasePending ||
                                     Reason == ExistingPurchasePending);
}

StoreController::StoreController(ICancellationTokenFactory& tokens, SystemEndpoints& api, VadApiServiceProvider& lobby,
    const IConfigurationProvider& configuration, const UserModel& users, StoreModel& model, PlatformStoreAdapter& store,
    IPreferences& preferences, SignalBus& signalBus)
    : Controller(tokens)
    , m_api(api)
    , m_lobby(lobby)
    , m_configuration(configuration)
    , m_users(users)
    , m_model(model)
    , m_store(store)
    , m_ledger(preferences)
    , m_nextEnd(signalBus, [this] {
        m_model.DropPast();
        UpdatePurchasables();
    }) {
    m_model.PurchasablesResponse
        .Subscribe([this](const auto& listed) {
            m_nextEnd.WaitForEach(IsSuccess(listed) ? EndsOf(listed->Success()) : std::vector<TimePoint>());
        })
        .AddTo(m_lifetime);
    m_store.OnPurchaseSucceeded()
        .Subscribe([this](const PlatformStoreProduct& purchase) { OnPurchased(purchase); })
        .AddTo(m_lifetime);
    m_store.OnPurchaseFailed()
        .Subscribe([this](const IPhoneStore::Failure& failure) {
            const PlatformStoreProduct product{.Id = failure.ProductId};
            if (failure.Reason != FailureReason::PurchasePending) {
                m_ledger.Remove(product);
            }
            Fail(product, m_users.SelectedGameAccountId.Value(), failure.Reason);
        })
        .AddTo(m_lifetime);
}

Observable<SuccessOrError<>> StoreController::UpdatePurchasables() {
    for (auto& [transactionId, delivery] : m_deliveries) {
        Deliver(delivery);
    }
    const Subject<SuccessOrError<>> told;
    RequestOptions<PurchasableItems> numbered;
    numbered.Map = Numbered;
    FirstOrNone(Request<Listed>([this](std::stop_token ct) { return m_api.GetPurchasablesAsync(std::move(ct)); })
                    .WithResponse<PurchasableItems>(200, std::move(numbered))
                    .Execute())
        .Subscribe([this, told](const std::optional<Listed>& listed) { Offer(listed, told); })
        .AddTo(m_lifetime);
    return told;
}

void StoreController::Offer(const std::optional<Listed>& listed, const Subject<SuccessOrError<>>& told) {
    const auto end = [this, told](const Listed& result) {
        m_model.PurchasablesResponse = result;
        OnNextOnce(told, result.IsSuccess() ? SuccessOrError<>(Success()) : SuccessOrError<>(result.Error()));
    };
    if (!listed) {
        told.OnCompleted();
    } else if (!listed->IsSuccess()) {
        end(*listed);
    } else if (*listed == m_model.PurchasablesResponse.Value()) {
        m_model.DropPast();
        OnNextOnce(told, SuccessOrError<>(Success()));
    } else {
        std::vector<std::string> ids;
        std::ranges::transform(listed->Success(), std::back_inserter(ids), &PurchasableItem::Id);
        m_store.UpdateProducts(std::move(ids))
            .SubscribeOnce([end, listed = *listed](InitializationFailureReason problem) {
                end(problem == InitializationFailureReason::None ? listed
                                                                 : Listed(General::Error(GetLocaKey(problem))));
            })
            .AddTo(m_lifetime);
    }
}

PurchasableItems StoreController::StoreProducts() const {
    constexpr int kDecimals = 2;
    PurchasableItems items;
    for (const PlatformStoreProduct& product : m_store.Products()) {
        const PurchasableItem* known = Find(m_model.Purchasables().Value(), product.Id);
        if (known == nullptr) {
            Log("Item " + product.Id + " in store not defined in WM backend!");
            continue;
        }
        PurchasableItem item = *known;
        item.DecimalPrice = product.LocalizedPrice;
        item.ISOCurrency = product.IsoCurrencyCode;
        item.Price = ToStringWithCulture(product.LocalizedPrice.ToDouble(), kDecimals);
        items.push_back(std::move(item));
    }
    return items;
}

void StoreController::BuyProduct(const std::string& productId) {
    const PlatformStoreProduct* product = m_store.GetProduct(productId);
    const std::string& account = m_users.SelectedGameAccountId.Value();
    m_awaited.insert(productId);
    if (product == nullptr) {
        Fail({.Id = productId}, account, FailureReason::ProductUnavailable);
        return;
    }
    m_ledger.Add(productId, account);
    m_store.BuyProduct(*product, account);
}

void StoreController::OnPurchased(const PlatformStoreProduct& purchase) {
    const std::string transactionId = purchase.TransactionId();
    if (transactionId.empty()) {
        Fail(purchase, AccountOf(purchase),
            purchase.HasReceipt() ? FailureReason::BadReceipt : FailureReason::NoReceipt);
        return;
    }
    const auto [told, isNew] = m_deliveries.try_emplace(transactionId);
    Delivery& delivery = told->second;
    delivery.Purchase = purchase;
    if (isNew) {
        m_ledger.Amend(purchase);
    }
    if (delivery.IsDone) {
        // The purchase was credited before, but the store has not heard that it is confirmed.
        m_store.ConfirmPendingPurchase(purchase);
    }
    Deliver(delivery);
}

/// The game account that a purchase is for. If nobody remembers it, that is the one that plays.
std::string StoreController::AccountOf(const PlatformStoreProduct& purchase) const {
    const std::string account = purchase.AccountId.empty() ? m_ledger.GetAccountId(purchase) : purchase.AccountId;
    return account.empty() ? m_users.SelectedGameAccountId.Value() : account;
}

void StoreController::Deliver(Delivery& delivery) {
    if (delivery.IsDone || delivery.IsUnderWay) {
        return;
    }
    const PlatformStoreProduct& purchase = delivery.Purchase;
    delivery.AccountId = AccountOf(purchase);
    const bool isForPlayer = delivery.AccountId == m_users.SelectedGameAccountId.Value() ||
                             m_users.GetGameAccount(delivery.AccountId) != nullptr;
    if (m_users.GameAccounts().Value() && !isForPlayer) {
        // The purchase is for another person who plays on this phone.
        return;
    }
    delivery.IsUnderWay = true;
    JsonObject payload = purchase.Payload();
    payload.Set("packageName", m_configuration.Config()->BundleId);
    const ApiTask sending = m_lobby.DeliverInAppPayment(delivery.AccountId, payload, {}, {});
    sending.WhenFinished([this, alive = Alive(), sending, id = purchase.TransactionId()] {
        if (!alive.expired()) {
            OnDelivered(id, sending.Exception() ? FailureReason::ServiceError : ReasonOf(*sending.Result()));
        }
    });
}

void StoreController::OnDelivered(const std::string& transactionId, FailureReason reason) {
    Delivery& delivery = m_deliveries[transactionId];
    const PlatformStoreProduct purchase = delivery.Purchase;
    const std::string account = delivery.AccountId;
    delivery.IsUnderWay = false;
    delivery.IsDone = IsSettled(reason);
    if (delivery.IsDone) {
        m_store.ConfirmPendingPurchase(purchase);
        m_ledger.Remove(purchase);
    }
    if (reason == FailureReason::None) {
        m_succeeded.OnNext(Ended(purchase, account, reason));
    } else if (!std::exchange(delivery.HasFailed, true) || delivery.IsDone) {
        Fail(purchase, account, reason);
    }
}

void StoreController::Fail(const PlatformStoreProduct& product, const std::string& accountId, FailureReason reason) {
    LogWarning("[StoreController] The purchase of " + product.Id + " has failed: " + ToEnumMemberString(reason));
    m_failed.OnNext(Ended(product, accountId, reason));
}

StorePurchase StoreController::Ended(
    const PlatformStoreProduct& product, const std::string& accountId, FailureReason reason) {
    const PurchasableItems sold = StoreProducts();
    const PurchasableItem* item = Find(sold, product.Id);
    return {item != nullptr ? std::optional(*item) : std::nullopt, product, reason, accountId,
        m_awaited.erase(product.Id) > 0};
}

}  // namespace zorna
