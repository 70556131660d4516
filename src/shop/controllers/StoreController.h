#pragma once

#include <map>
#include <set>

#include "api/requests/Controller.h"
#include "core/results/Report.h"
#include "core/streams/Subject.h"
#include "core/time/NextEnd.h"
#include "shop/records/PurchasableItems.h"
#include "shop/store/IPhoneStore.h"
#include "shop/store/ProductLedger.h"

namespace zorna {

class IConfigurationProvider;
class PlatformStoreAdapter;
class StoreModel;
class SystemEndpoints;
class UserModel;
class VadApiServiceProvider;

/// How a purchase of Dide Zizara has ended.
struct StorePurchase {
    /// What was bought; nothing for a product that the server does not offer any more.
    std::optional<PurchasableItem> Item;
    PlatformStoreProduct Product;
    FailureReason Reason = FailureReason::None;
    /// The game account that the purchase is for.
    std::string AccountId;
    /// The player has begun it in this run and waits for it.
    bool IsAwaited = false;

    /// The store has taken the money, or will; the game keeps trying to have it credited.
    bool MayBePaid() const;
    /// The lobby will never credit the purchase.
    bool IsRefused() const;
};

/// Sells Dide Zizara through the phone's store. What was paid is credited to the account that has begun it, once: it
/// stays open in the store until the lobby has credited it, whatever happens meanwhile.
class StoreController final : public Controller {
public:
    /// With these the lobby does not say that it will never credit a purchase.
    static const std::vector<FailureReason> RetryableErrors;

    StoreController(ICancellationTokenFactory& tokens, SystemEndpoints& api, VadApiServiceProvider& lobby,
        const IConfigurationProvider& configuration, const UserModel& users, StoreModel& model,
        PlatformStoreAdapter& store, IPreferences& preferences, SignalBus& signalBus);

    /// Reads what is offered, and tries once more to have credited what is still open.
    Observable<SuccessOrError<>> UpdatePurchasables();
    /// What the store sells now, with its prices, of what the server lists.
    PurchasableItems StoreProducts() const;
    void BuyProduct(const std::string& productId);

    Observable<StorePurchase> OnIapSucceeded() const { return m_succeeded; }
    Observable<StorePurchase> OnIapFailed() const { return m_failed; }

private:
    using Listed = SuccessOrError<PurchasableItems>;
    /// A purchase that the store has told, on the way to its account.
    struct Delivery {
        PlatformStoreProduct Purchase;
        std::string AccountId;
        bool IsUnderWay = false;
        bool IsDone = false;
        bool HasFailed = false;
    };

    void Offer(const std::optional<Listed>& listed, const Subject<SuccessOrError<>>& told);
    void OnPurchased(const PlatformStoreProduct& purchase);
    void Deliver(Delivery& delivery);
    std::string AccountOf(const PlatformStoreProduct& purchase) const;
    void OnDelivered(const std::string& transactionId, FailureReason reason);
    void Fail(const PlatformStoreProduct& product, const std::string& accountId, FailureReason reason);
    StorePurchase Ended(const PlatformStoreProduct& product, const std::string& accountId, FailureReason reason);

    SystemEndpoints& m_api;
    VadApiServiceProvider& m_lobby;
    const IConfigurationProvider& m_configuration;
    const UserModel& m_users;
    StoreModel& m_model;
    PlatformStoreAdapter& m_store;
    ProductLedger m_ledger;
    /// The deliveries by what the store calls their purchases.
    std::map<std::string, Delivery> m_deliveries;
    std::set<std::string> m_awaited;
    NextEnd m_nextEnd;
    Subject<StorePurchase> m_succeeded;
    Subject<StorePurchase> m_failed;
};

}  // namespace zorna
