#include "fleet/screens/wreckfield/WreckModal.h"

#include <QPointer>

#include "core/enums/BuildLists.h"
#include "core/enums/BuildingTypes.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/panels/PlanetPanels.h"
#include "core/results/IErrorToast.h"
#include "fleet/controllers/WreckFieldController.h"
#include "fleet/controllers/WreckFieldResponse.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/TechnologyModel.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

void WreckModal::Show() {
    RegisterYesClick([this](const auto&...) { SayYes(); });
    BaseModalWindow::Show();
    m_planet->CurrentSpaceObject().Subscribe([this](const auto&) { UpdateView(); }).WhileEnabled(this);
}

void WreckModal::UpdateView() {
    const auto& planet = m_planet->CurrentSpaceObject().Value();
    if (IsBusy()) {
        return;
    }
    if (!planet || !ShowPlanet(*planet)) {
        Close();
        return;
    }
    m_hasDock = m_technologies->HasRepairDock(*planet);
    if (!m_hasDock) {
        OfferYes("Modal.Wreckages.NoSpaceDock.YesButton", planet->Type == SpaceObjectType::Planet);
        NoButton().Hide();
    }
    emit Changed();
}

void WreckModal::OfferYes(const char* key, bool isOffered, bool isInteractable) {
    SetYesButtonLoca(key);
    YesButton().ToggleVisibility(isOffered);
    YesButton().SetInteractable(isInteractable);
}

void WreckModal::SayYes() {
    if (!m_hasDock) {
        OpenRepairDock();
        return;
    }
    // The dialog may be closed before the answer comes.
    BusyUntil(*this, Answer(), [modal = QPointer<WreckModal>(this)](const WreckFieldResponse& response) {
        if (!response.IsSuccess()) {
            IErrorToast::TellError(response.LocalizedError());
        } else if (modal != nullptr) {
            modal->Close();
        }
    }).UntilItEnds();
}

void WreckModal::ResetButton() {
    GenericYesNoModal::ResetButtons();
    UpdateView();
}

void WreckModal::OpenRepairDock() {
    constexpr auto kRepairDock = static_cast<std::int64_t>(BuildingTypes::RepairDock);
    m_technologies->SetSelectedTechnology(BuildPage::Facilities, m_technologies->GetStaticTechnology(kRepairDock));
    m_panels->GoTo(Game_HomePlanet_Overview_FacilityConstruction);
}

}  // namespace zorna

#include "moc_WreckModal.cpp"
