#include "shop/screens/store/PurchaseNews.h"

#include "core/enums/PanelEnum.h"
#include "player/controllers/PlayerController.h"
#include "shop/controllers/StoreController.h"
#include "shop/screens/store/PurchaseModal.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {

PurchaseNews::PurchaseNews(
    const StoreController& store, PlayerController& players, ModalFactory& modals, IPanelControl& panels)
    : m_modals(modals)
    , m_panels(panels) {
    store.OnIapSucceeded()
        .Subscribe([this, &players](const StorePurchase& purchase) {
            players.UpdatePlayer();
            Tell(purchase);
        })
        .AddTo(m_lifetime);
    store.OnIapFailed()
        .Subscribe([this](const StorePurchase& purchase) {
            // What is tried again by itself is no news.
            if (purchase.IsAwaited) {
                Tell(purchase);
            }
        })
        .AddTo(m_lifetime);
}

void PurchaseNews::Tell(const StorePurchase& purchase) {
    if (auto* modal = m_modals.Queue<PurchaseModal>()) {
        modal->SetPurchase(purchase).OnClosed(
            [this] { m_panels.Leave(PanelEnum::Game_HomePlanet_Overview_DarkMatterStore); });
    }
}

}  // namespace zorna
