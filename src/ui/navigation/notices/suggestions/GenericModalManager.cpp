#include "ui/navigation/notices/suggestions/GenericModalManager.h"

#include <algorithm>

#include "api/staticdata/StaticData.h"
#include "shell/dialogs/INavigation.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {

void GenericModalManager::ShowBuyDarkMatterSuggestionModal() const {
    Suggest({"Shop.ErrorText.NotEnoughDm"}, "DMShop.Button.BuyDm", PanelEnum::Game_HomePlanet_Overview_DarkMatterStore);
}

void GenericModalManager::ShowOfficerPurchaseSuggestionModal(StaticOfficerType requiredOfficer) const {
    const auto& officers = m_staticData.StaticOfficers.Value();
    const auto officer =
        std::ranges::find_if(officers, [&](const auto& each) { return each->Type() == requiredOfficer; });
    const std::string name = officer != officers.end() ? (*officer)->Name : "";
    Suggest({"ForbiddenError.OfficerRequired", {name}}, "Shop.Officer", PanelEnum::Game_HomePlanet_Overview_Officers);
}

void GenericModalManager::Suggest(const Localizable& content, const char* buttonKey, PanelEnum target) const {
    if (auto* modal = m_modalFactory.Create<GenericYesNoModal>()) {
        modal->SetContentLocaKey(content).SetYesButtonLoca(buttonKey).SetNoButtonLoca("Close");
        // Whoever opens a screen closes the modal in front of it.
        modal->Show([&navigation = m_navigation, target](ButtonSimple&, IModal&) { navigation.GoTo(target); });
    }
}

}  // namespace zorna
