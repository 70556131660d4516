#include "ui/navigation/notices/suggestions/GenericModalManager.h"

#include "api/staticdata/StaticData.h"
#include "core/enums/Officers.h"
#include "core/enums/panels/ShopPanels.h"
#include "shell/dialogs/INavigation.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {

void GenericModalManager::ShowBuyDarkMatterSuggestionModal() const {
    Suggest({"Shop.ErrorText.NotEnoughDm"}, "DMShop.Button.BuyDm", Game_HomePlanet_Overview_DarkMatterStore);
}

void GenericModalManager::ShowOfficerPurchaseSuggestionModal(StaticOfficerType requiredOfficer) const {
    const auto officer = m_staticData.FindOfficer(static_cast<std::int64_t>(requiredOfficer));
    Suggest({"ForbiddenError.OfficerRequired", {officer ? officer->Name : ""}}, "Shop.Officer",
        Game_HomePlanet_Overview_Officers);
}

void GenericModalManager::Suggest(const Localizable& content, const char* buttonKey, PanelEnum target) const {
    if (auto* modal = m_modalFactory.Create<GenericYesNoModal>()) {
        modal->SetContentLocaKey(content).SetYesButtonLoca(buttonKey).SetNoButtonLoca("Close");
        // The modal needs no closing here, as the screen that opens closes it.
        modal->Show([&navigation = m_navigation, target](ButtonSimple&, IModal&) { navigation.GoTo(target); });
    }
}

}  // namespace zorna
