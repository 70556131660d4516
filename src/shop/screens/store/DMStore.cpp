#include "shop/screens/store/DMStore.h"

#include <algorithm>

#include "core/configuration/IConfigurationProvider.h"
#include "core/enums/panels/ShopPanels.h"
#include "core/results/IErrorToast.h"
#include "core/streams/FirstOrNone.h"
#include "shop/controllers/StoreController.h"
#include "shop/models/StoreModel.h"
#include "shop/screens/store/ConfirmPurchaseModal.h"
#include "shop/screens/store/ProductFace.h"
#include "ui/cells/Faces.h"
#include "ui/cells/lists/LoadedList.h"
#include "ui/kit/texts/ToText.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {

void DMStore::UpdateHeader(BaseHeader& header) {
    FullGameHeaderSubPanel::UpdateHeader(header);
    header.TitleTextField()->Localize("BottomPanel.DarkMatter");
}

void DMStore::OnCreated() {
    m_animatedProduct = ToText(m_configuration->Config()->AnimatedProductId);
    m_list->LoadWith([this] { return m_store->UpdatePurchasables(); });
    // The end of a purchase counts also when the player has gone elsewhere meanwhile.
    for (const auto& outcome : {m_store->OnIapSucceeded(), m_store->OnIapFailed()}) {
        outcome
            .Subscribe([this](const StorePurchase& purchase) {
                if (ToText(purchase.Product.Id) == m_buying) {
                    EndTransaction();
                }
            })
            .AddTo(m_lifetime);
    }
}

void DMStore::OnEnabled() {
    m_model->Purchasables().Subscribe([this](const auto&) { InitializePurchasables(); }).WhileEnabled(this);
}

void DMStore::InitializePurchasables() {
    // After a refresh that has failed, the products in sight can still be bought.
    if (m_model->Purchasables()->empty()) {
        return;
    }
    m_products = m_store->StoreProducts();
    // Of equal prices, the one that the server names first comes first.
    std::ranges::sort(
        m_products, {}, [](const PurchasableItem& product) { return std::pair(product.DecimalPrice, product.Index); });
    m_faces = Faces<ProductFace>(m_products);
    emit Changed();
}

void DMStore::OnClickedPurchaseItem(const QString& id) {
    const PurchasableItem* product = zorna::Find(m_products, id.toStdString());
    auto* question = m_buying.isEmpty() && product != nullptr ? m_modals->Create<ConfirmPurchaseModal>() : nullptr;
    if (question == nullptr) {
        return;
    }
    m_buying = id;
    emit Changed();
    question->SetItem(*product)
        .OnAccepted([this, shown = *product] { Buy(shown); })
        .OnDeclined([this] { EndTransaction(); })
        .Show();
}

/// Reads the product once more before it is bought: it may hold less by now, as a happy hour can end while the player
/// decides.
void DMStore::Buy(const PurchasableItem& shown) {
    FirstOrNone(m_store->UpdatePurchasables())
        .Subscribe([this, shown](const std::optional<SuccessOrError<>>& read) {
            const PurchasableItem* now = zorna::Find(m_model->Purchasables().Value(), shown.Id);
            const bool isSame = now == nullptr || now->Resources == shown.Resources;
            if (IsSuccess(read) && isSame) {
                m_store->BuyProduct(shown.Id);
                return;
            }
            EndTransaction();
            IErrorToast::TellError(!read             ? Localizable("DMStore.Unknown")
                                   : IsSuccess(read) ? Localizable("Error.BuildList.PriceChanged")
                                                     : read->LocalizedError());
        })
        .AddTo(m_lifetime);
}

void DMStore::EndTransaction() {
    m_buying.clear();
    emit Changed();
}

void DMStore::OnCloseClicked() { m_panels->GoOn({GetPanelType()}, Game_HomePlanet_Overview_DarkMatterShop); }

}  // namespace zorna

#include "moc_DMStore.cpp"
