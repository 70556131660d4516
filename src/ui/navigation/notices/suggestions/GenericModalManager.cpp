#include "ui/navigation/notices/suggestions/GenericModalManager.h"

#include "api/staticdata/StaticData.h"
#include "core/enums/Officers.h"
#include "core/enums/panels/ShopPanels.h"
#include "shell/dialogs/INavigation.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {

void GenericModalManager::ShowOfficerPurchaseSuggestionModal(StaticOfficerType requiredOfficer) const {
    if (auto* modal = m_modalFactory.Create<GenericYesNoModal>()) {
        const auto officer = m_staticData.FindOfficer(static_cast<std::int64_t>(requiredOfficer));
        modal->SetContentLocaKey("ForbiddenError.OfficerRequired", {officer ? officer->Name : ""});
        modal->SetYesButtonLoca("Shop.Officer").SetNoButtonLoca("Close");
        // The modal needs no closing here, as the screen that opens closes it.
        modal->Show([&navigation = m_navigation](ButtonSimple&, IModal&) {
            navigation.GoTo(Game_HomePlanet_Overview_Officers);
        });
    }
}

}  // namespace zorna
