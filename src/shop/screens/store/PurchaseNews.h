#pragma once

#include "core/streams/Subscription.h"

namespace zorna {

class IPanelControl;
class ModalFactory;
class PlayerController;
class StoreController;
struct StorePurchase;

/// Tells the player how a purchase in the phone's store has ended, wherever he is by then: what was paid may be
/// credited minutes or days later.
class PurchaseNews {
public:
    PurchaseNews(const StoreController& store, PlayerController& players, ModalFactory& modals, IPanelControl& panels);

private:
    void Tell(const StorePurchase& purchase);

    ModalFactory& m_modals;
    IPanelControl& m_panels;
    Lifetime m_lifetime;
};

}  // namespace zorna
