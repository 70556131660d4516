#pragma once

#include "core/streams/Observable.h"
#include "core/tasks/Task.h"
#include "shop/records/StoreReasons.h"
#include "shop/store/PlatformStoreProduct.h"

namespace zorna {

/// The app store of the phone's platform. Everything happens on the main thread. What a real one has to do:
///
/// - All products are consumable: they can be bought again once the purchase before has been confirmed.
/// - It keeps the account with the purchase and gives it back. Every platform has a field for that; whoever reads it
///   knows the right account also after a kill, on another device and when another account is played by then.
/// - A purchase that is paid goes to `OnPurchased`, with its receipt. It stays open until `Confirm`, and everything
///   that is open is told anew after each `Open`, also what was paid while the app was closed. Telling one twice does
///   no harm.
/// - A purchase that comes to nothing goes to `OnFailed`, once. So does one whose payment takes days, with
///   `PurchasePending`; when it is paid, it goes to `OnPurchased`.
/// - It never confirms by itself: what is not credited has to stay open, and is paid back in the end.
class IPhoneStore {
public:
    struct Catalogue {
        /// Why there are no products; `None` when they are there.
        InitializationFailureReason Problem = InitializationFailureReason::None;
        /// The products that can be bought now.
        std::vector<PlatformStoreProduct> Products;
    };
    struct Failure {
        std::string ProductId;
        FailureReason Reason;
    };

    virtual ~IPhoneStore() = default;
    virtual Task<Catalogue> Open(std::vector<std::string> productIds) = 0;
    virtual void Buy(const PlatformStoreProduct& product, const std::string& accountId) = 0;
    virtual void Confirm(const PlatformStoreProduct& purchase) = 0;
    virtual Observable<PlatformStoreProduct> OnPurchased() const = 0;
    virtual Observable<Failure> OnFailed() const = 0;
};

}  // namespace zorna
