#pragma once

#include "core/streams/Subscription.h"

namespace zorna {

class IPanelControl;
class ModalFactory;
class PlayerController;
class StoreController;
class UserModel;
struct StorePurchase;

/// Tells the player how a purchase in the phone's store has ended, wherever he is by then: what was paid may be
/// credited minutes or days later, and to another of his accounts than the one that he plays by then.
class PurchaseNews {
public:
    PurchaseNews(const StoreController& store, const UserModel& users, PlayerController& players, ModalFactory& modals,
        IPanelControl& panels);

private:
    void Tell(const StorePurchase& purchase);

    const UserModel& m_users;
    PlayerController& m_players;
    ModalFactory& m_modals;
    IPanelControl& m_panels;
    Lifetime m_lifetime;
};

}  // namespace zorna
