#include "shop/screens/store/PurchaseNews.h"

#include "account/models/UserModel.h"
#include "core/enums/panels/ShopPanels.h"
#include "player/controllers/PlayerController.h"
#include "shop/controllers/StoreController.h"
#include "shop/screens/store/PurchaseModal.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {

PurchaseNews::PurchaseNews(const StoreController& store, const UserModel& users, PlayerController& players,
    ModalFactory& modals, IPanelControl& panels)
    : m_users(users)
    , m_players(players)
    , m_modals(modals)
    , m_panels(panels) {
    store.OnIapSucceeded()
        .Subscribe([this](const StorePurchase& purchase) {
            m_players.UpdatePlayer();
            Tell(purchase);
        })
        .AddTo(m_lifetime);
    store.OnIapFailed()
        .Subscribe([this](const StorePurchase& purchase) {
            // A failure is no news while the purchase is tried again by itself, nor when another account has got it
            // long ago.
            const bool isLost =
                purchase.IsRefused() && purchase.Reason != FailureReason::PaymentDeliveredToOtherAccount;
            if (purchase.IsAwaited || isLost) {
                Tell(purchase);
            }
        })
        .AddTo(m_lifetime);
}

void PurchaseNews::Tell(const StorePurchase& purchase) {
    std::string elsewhere;
    if (purchase.AccountId != m_users.SelectedGameAccountId.Value()) {
        const GameAccount* owner = m_users.GetGameAccount(purchase.AccountId);
        if (owner == nullptr) {
            // The purchase is for another person who plays on this phone.
            return;
        }
        const AccountGroup* server = m_users.GetAccountGroup(*owner);
        elsewhere = owner->Name + (server != nullptr ? " (" + server->Name + ")" : "");
    }
    if (auto* modal = m_modals.Queue<PurchaseModal>()) {
        modal->SetPurchase(purchase, elsewhere).OnClosed([this] {
            m_players.UpdatePlayer();
            // Another screen would close the news of the next purchase unread.
            if (m_modals.CurrentModal() == nullptr) {
                m_panels.GoOn({Game_HomePlanet_Overview_DarkMatterStore}, Game_HomePlanet_Overview_DarkMatterShop);
            }
        });
    }
}

}  // namespace zorna
