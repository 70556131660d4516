#include "shop/screens/store/PurchaseModal.h"

#include "account/screens/support/SupportController.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/formatting/Markup.h"
#include "shop/controllers/StoreController.h"
#include "ui/kit/texts/LocalizedTextField.h"
#include "ui/kit/texts/ToText.h"
#include "ui/rewards/BlingBlingFactory.h"

namespace zorna {
namespace {

Localizable WhyNot(const StorePurchase& purchase) {
    if (!purchase.IsRefused()) {
        return {GetLocaKey(purchase.Reason)};
    }
    // For these reasons the store has taken the money already.
    const bool isElsewhere = purchase.Reason == FailureReason::PaymentDeliveredToOtherAccount;
    return {isElsewhere ? "DMStore.PurchaseFailed.OtherAccount" : "DMStore.PurchaseFailed.NotCredited"};
}

}  // namespace

void PurchaseModal::OnCreated() {
    m_continueButton->OnClickAsObservable().Subscribe([this](Unit) { Close(); }).AddTo(Lasting());
}

PurchaseModal& PurchaseModal::SetPurchase(const StorePurchase& purchase, const std::string& elsewhere) {
    m_isSuccess = purchase.Reason == FailureReason::None;
    m_isHere = m_isSuccess && elsewhere.empty();
    m_isPending = !m_isSuccess && purchase.MayBePaid();
    m_isRefused = purchase.IsRefused();
    SetTitle(m_isSuccess   ? "Shop.PurchaseSuccessful"
             : m_isPending ? "Shop.PurchasePending"
             : m_isRefused ? "Shop.PurchaseNotCredited"
                           : "Shop.PurchaseFailed");
    std::string name = purchase.Product.Name;
    if (purchase.Item) {
        name = PurchasableItemExtensions::GetProductName(*purchase.Item);
        m_image = ToText("UI/" + PurchasableItemExtensions::GetProductImage(*purchase.Item));
        m_pictureFrame = ToText(PurchasableItemExtensions::GetFrame(*purchase.Item));
        m_size = static_cast<int>(purchase.Item->Size());
    }
    m_contentText->Localize(
        m_isHere      ? Localizable("DMStore.PurchaseSuccess", {name})
        : m_isSuccess ? Localizable("DMStore.PurchaseSuccess.Elsewhere", {name, NameInText(elsewhere)})
                      : WhyNot(purchase));
    emit Changed();
    return *this;
}

PurchaseModal& PurchaseModal::OnClosed(std::function<void()> action) {
    OnHiding().SubscribeOnce([action = std::move(action)](Unit) { action(); }).AddTo(Lasting());
    return *this;
}

void PurchaseModal::OnSupportClicked() { m_support->OpenSupport(); }

void PurchaseModal::Sparkle() {
    if (m_isHere) {
        m_particles->Show(*m_picture, ResourceType::DarkMatter, static_cast<Size>(m_size), "Shop");
    }
}

}  // namespace zorna

#include "moc_PurchaseModal.cpp"
