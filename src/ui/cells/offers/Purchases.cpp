#include "ui/cells/offers/Purchases.h"

#include <algorithm>

#include "core/enums/Resources.h"
#include "shop/models/IPurse.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {

bool Purchases::LacksDarkMatter(const ResourceShop::GamePlayError& refusal) {
    return refusal.HasMissingResource(ResourceType::DarkMatter);
}

bool Purchases::IsUnderWay(const std::string& offer) const {
    const auto holds = [](const std::string& whole, const std::string& part) {
        return (part + ' ').starts_with(whole + ' ');
    };
    return std::ranges::any_of(
        m_underWay.Value(), [&](const std::string& other) { return holds(offer, other) || holds(other, offer); });
}

void Purchases::AskBefore(const Purchase& purchase, Command buy) {
    if (IsUnderWay(purchase.Offer)) {
        return;
    }
    if (!purchase.Question) {
        buy();
        return;
    }
    if (auto* modal = m_modals.Create<GenericYesNoModal>()) {
        modal->SetContentLocaKey(*purchase.Question);
        if (purchase.Price) {
            modal->SetPrice(*purchase.Price);
        }
        modal->Ask(std::move(buy));
    }
}

bool Purchases::OfferStore() {
    auto* modal = m_modals.Create<GenericYesNoModal>(false);
    IPurse* purse = IPurse::FindCurrent();
    if (modal == nullptr || purse == nullptr) {
        return false;
    }
    modal->SetContentLocaKey(Localizable("Shop.Modal.NotEnoughDmText")).SetYesButtonLoca("DMShop.Button.BuyDm");
    modal->Ask([purse] {
        purse->GoToStore();
        return Observable<Unit>();
    });
    return true;
}

Observable<Unit> Purchases::SeeThrough(const Purchase& purchase, const Command& send) {
    const auto change = [this, offer = purchase.Offer](bool isUnderWay) {
        m_underWay.Change([&](std::set<std::string>& offers) {
            return isUnderWay ? offers.insert(offer).second : offers.erase(offer) > 0;
        });
    };
    change(true);
    const Observable<Unit> ended = send();
    if (!purchase.Question) {
        ended.Subscribe([this, offer = purchase.Offer](Unit) { m_bought.OnNext(offer); }).AddTo(m_lifetime);
    }
    ended.OnEnd([change] { change(false); }).AddTo(m_lifetime);
    return ended;
}

}  // namespace zorna
