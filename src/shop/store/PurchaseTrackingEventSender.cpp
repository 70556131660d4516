#include "shop/store/PurchaseTrackingEventSender.h"

#include "core/logging/CrashHandler.h"
#include "shell/analytics/IEventTrackingProvider.h"
#include "shell/analytics/TrackableEventType.h"
#include "shop/controllers/StoreController.h"

namespace zorna {

PurchaseTrackingEventSender::PurchaseTrackingEventSender(
    const StoreController& store, IEventTrackingProvider& tracking) {
    store.OnIapSucceeded()
        .Subscribe([&tracking](const StorePurchase& purchase) {
            if (!purchase.Item) {
                CrashHandler::CaptureEvent("A purchase without a known product", {}, {{"error", "shop_error"}});
                return;
            }
            tracking.FireEvent(TrackableEventType::Payment,
                PaymentEvent{purchase.Product.TransactionId(), purchase.Item->DecimalPrice.ToDouble(),
                    purchase.Item->ISOCurrency, purchase.Item->Id});
        })
        .AddTo(m_lifetime);
}

}  // namespace zorna
