#include "shop/screens/store/ConfirmPurchaseModal.h"

#include "shop/records/PurchasableItems.h"
#include "shop/store/PlatformStoreAdapter.h"
#include "ui/kit/texts/LocalizedTextField.h"
#include "ui/kit/texts/ToText.h"
#include "ui/prices/PriceFace.h"

namespace zorna {

void ConfirmPurchaseModal::OnCreated() {
    m_contentText->Localize(Localizable("legal_key", {PlatformStoreAdapter::StoreName}));
    m_declineButton->OnClickAsObservable().Subscribe([this](Unit) { Close(); }).AddTo(Lasting());
    m_acceptButton->OnClickAsObservable()
        .Subscribe([this](Unit) {
            m_isAccepted = true;
            Close();
        })
        .AddTo(Lasting());
    // The purchase begins when this dialog is gone, as the store may answer at once with a dialog of its own.
    OnHiding()
        .SubscribeOnce([this](Unit) {
            if (const auto& next = m_isAccepted ? m_accept : m_decline) {
                next();
            }
        })
        .AddTo(Lasting());
}

ConfirmPurchaseModal& ConfirmPurchaseModal::SetItem(const PurchasableItem& item) {
    m_image = ToText(item.DisplayImage());
    m_name = ToText(PurchasableItemExtensions::GetProductName(item));
    m_price = PriceFace(item).Words();
    emit ItemChanged();
    return *this;
}

ConfirmPurchaseModal& ConfirmPurchaseModal::OnAccepted(std::function<void()> action) {
    m_accept = std::move(action);
    return *this;
}

ConfirmPurchaseModal& ConfirmPurchaseModal::OnDeclined(std::function<void()> action) {
    m_decline = std::move(action);
    return *this;
}

}  // namespace zorna

#include "moc_ConfirmPurchaseModal.cpp"
