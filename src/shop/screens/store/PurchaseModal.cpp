#include "shop/screens/store/PurchaseModal.h"

#include "core/enums/EnumTexts.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "shop/controllers/StoreController.h"
#include "ui/kit/components/Injects.h"
#include "ui/kit/texts/LocalizedTextField.h"
#include "ui/kit/texts/ToText.h"
#include "ui/rewards/BlingBlingFactory.h"

namespace zorna {
namespace {
const Injects<PurchaseModal> kInjects;
}

void PurchaseModal::OnCreated() {
    BaseModalWindow::OnCreated();
    m_continueButton->OnClickAsObservable().Subscribe([this](Unit) { Close(); }).AddTo(Lasting());
}

PurchaseModal& PurchaseModal::SetPurchase(const StorePurchase& purchase) {
    m_isSuccess = purchase.Reason == FailureReason::None;
    SetTitle(m_isSuccess ? "Shop.PurchaseSuccessful" : "Shop.PurchaseFailed");
    std::string name = purchase.Product.Name;
    if (purchase.Item) {
        name = PurchasableItemExtensions::GetProductName(*purchase.Item);
        m_image = ToText("UI/" + PurchasableItemExtensions::GetProductImage(*purchase.Item));
        m_pictureFrame = ToText(PurchasableItemExtensions::GetFrame(*purchase.Item));
        m_size = static_cast<int>(purchase.Item->Size());
    }
    m_contentText->Localize(
        m_isSuccess ? Localizable("DMStore.PurchaseSuccess", {name}) : Localizable(GetLocaKey(purchase.Reason)));
    emit Changed();
    return *this;
}

PurchaseModal& PurchaseModal::OnClosed(std::function<void()> action) {
    OnHiding().SubscribeOnce([action = std::move(action)](Unit) { action(); }).AddTo(Lasting());
    return *this;
}

void PurchaseModal::Sparkle() {
    m_particles->Show(*m_picture, ResourceType::DarkMatter, static_cast<Size>(m_size), "Shop");
}

}  // namespace zorna

#include "moc_PurchaseModal.cpp"
