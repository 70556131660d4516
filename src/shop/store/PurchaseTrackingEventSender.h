#pragma once

#include "core/streams/Subscription.h"

namespace zorna {

class IEventTrackingProvider;
class StoreController;

/// Tells the attribution service of each purchase.
class PurchaseTrackingEventSender {
public:
    PurchaseTrackingEventSender(const StoreController& store, IEventTrackingProvider& tracking);

private:
    Lifetime m_lifetime;
};

}  // namespace zorna
