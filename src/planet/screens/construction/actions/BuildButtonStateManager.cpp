#include "planet/screens/construction/actions/BuildButtonStateManager.h"

#include "account/models/SettingsModel.h"
#include "api/staticdata/records/Technology.h"
#include "core/streams/Combine.h"
#include "planet/controllers/BuildDecisions.h"
#include "planet/controllers/BuildListController.h"
#include "planet/controllers/BuildListsResponse.h"
#include "planet/controllers/ConstructionManager.h"
#include "planet/controllers/PlanetController.h"
#include "planet/controllers/PlanetResponses.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"
#include "planet/records/PlanetTechnology.h"
#include "planet/screens/construction/actions/BuildButton.h"
#include "shell/dialogs/INavigation.h"
#include "shell/dialogs/IQuestions.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/kit/components/Injects.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

using enum BuildButtonState;

const Injects<BuildButtonStateManager> kInjects;

}  // namespace

void BuildButtonStateManager::InjectDependencies(const PlanetModel& planet, PlanetController& planets,
    TechnologyModel& technologies, const ResourcesModel& resources, const SettingsModel& settings,
    const BuildDecisions& decisions, const ConstructionManager& construction, BuildListController& buildLists,
    IQuestions& questions, INavigation& navigation, ToolTipController& toasts) {
    m_planetModel = &planet;
    m_planetController = &planets;
    m_technologyModel = &technologies;
    m_resourceModel = &resources;
    m_settingsModel = &settings;
    m_decisions = &decisions;
    m_constructionManager = &construction;
    m_buildListController = &buildLists;
    m_questions = &questions;
    m_navigation = &navigation;
    m_toolTipController = &toasts;
}

void BuildButtonStateManager::OnCreated() {
    m_buildButton->OnClickAsObservable().Subscribe([this](Unit) { OnBuildClicked(); }).AddTo(m_lifetime);
    m_addToBuildListButton->OnClickAsObservable().Subscribe([this](Unit) { OnSubBuildClicked(); }).AddTo(m_lifetime);
    m_commanderButton->OnClickAsObservable().Subscribe([this](Unit) { OnHireCommanderClicked(); }).AddTo(m_lifetime);
}

void BuildButtonStateManager::OnEnabled() {
    WhenAll<PlanetTechnologyPtr, ShipyardType>(
        m_technologyModel->SelectedPlanetaryTechnology, m_technologyModel->SelectedShipyard)
        .Subscribe([this](const auto& selected) {
            if (const PlanetTechnologyPtr& technology = std::get<0>(selected)) {
                UpdateButtonState(technology);
            }
        })
        .WhileEnabled(this);
    // What is missing comes in, what is under way comes closer to its end.
    WhenAny(m_resourceModel->LastResourcesUpdate(), m_planetModel->BuildList)
        .Subscribe([this](Unit) { UpdateButtonState(); })
        .WhileEnabled(this);
    m_planetModel->IsSwitchingPlanets
        .Subscribe([this](bool isSwitching) {
            SetButtonInteractable(!isSwitching);
            if (!isSwitching) {
                UpdateButtonState();
            }
        })
        .WhileEnabled(this);
}

void BuildButtonStateManager::UpdateButtonState(PlanetTechnologyPtr technology) {
    m_planetTechnology = std::move(technology);
    const auto offer = m_planetTechnology ? m_decisions->Build(*m_planetTechnology) : std::nullopt;
    if (offer) {
        m_buildButton->SetState(offer->State, offer->SubState);
        ButtonSubState = offer->SubState;
        ButtonState = offer->State;
    }
}

void BuildButtonStateManager::SetButtonInteractable(bool isInteractable) {
    m_buildButton->SetInteractable(isInteractable && !m_buildButton->IsBusy());
}

void BuildButtonStateManager::ResetButton() {
    m_buildButton->CloseSubmenu();
    if (m_buildButton->IsBusy()) {
        m_buildButton->ResetButton();
    }
}

bool BuildButtonStateManager::IsBuildButtonShown() const { return m_buildButton->isVisible(); }

BuildButtonState BuildButtonStateManager::GetButtonState() const { return m_buildButton->GetState(); }

void BuildButtonStateManager::OnBuildClicked() {
    m_buildButton->CloseSubmenu();
    const BuildButtonState state = GetButtonState();
    if (HasUpgradeWarning()) {
        m_questions->AskYesNo(
            {"Relocation.BuildUpgradeWarning"}, [this, state] { CarryOut(state); }, [] {});
    } else {
        CarryOut(state);
    }
}

void BuildButtonStateManager::OnSubBuildClicked() {
    m_buildButton->CloseSubmenu();
    Order(m_buildButton->GetSubState());
}

void BuildButtonStateManager::OnHireCommanderClicked() {
    m_buildButton->CloseSubmenu();
    m_navigation->GoTo(PanelEnum::Game_HomePlanet_Overview_Officers);
}

void BuildButtonStateManager::CarryOut(BuildButtonState state) {
    switch (state) {
        case HireCommander:
            OnHireCommanderClicked();
            break;
        case AccelerateFinish:
        case AccelerateHalveTime:
            m_constructionManager->ShowAccelerateDialog(*m_planetTechnology,
                m_technologyModel->CurrentBuildPage.Value(), state == AccelerateHalveTime, [self = QPointer(this)] {
                    if (self) {
                        self->UpdateButtonState();
                    }
                });
            break;
        case BuyWithDarkMatter:
            OfferPurchase();
            break;
        default:
            Order(state);
    }
}

void BuildButtonStateManager::Order(BuildButtonState state) {
    if (!m_planetTechnology || !m_planetTechnology->Technology) {
        return;
    }
    // It stays what it was when the player pressed, whatever is chosen while a question is open.
    const StaticTechnologyPtr technology = m_planetTechnology->Technology;
    if (state == BuildEnabled) {
        Send(m_buildListController->BuildProductionItem(*technology, std::max<std::int64_t>(AmountToBuild, 1), 0));
        return;
    }
    if (state != UpgradeEnabled && state != ResearchEnabled) {
        return;
    }
    const auto upgrade = [this, technology] {
        Send(m_buildListController->BuildConstructionOrResearch(*technology, 0, BuildListAction::Upgrade));
    };
    if (m_planetTechnology->Upgrade->HasLastSlotWarning()) {
        m_constructionManager->CanBuildOrImprove(upgrade);
    } else if (HasBonusCapWarning()) {
        m_questions->AskYesNo({"Technology.Warning.BonusCapReached"}, upgrade, [] {});
    } else {
        upgrade();
    }
}

void BuildButtonStateManager::Send(const Observable<BuildListsResponse>& order) {
    BusyUntil(*m_buildButton, order, [this, type = m_planetTechnology->Types](const BuildListsResponse& response) {
        if (response.IsSuccess()) {
            m_constructionManager->CheckQueueAddedTooltip(type);
        } else {
            m_toolTipController->ShowError(response);
        }
        UpdateButtonState();
    }).WhileEnabled(this);
}

void BuildButtonStateManager::OfferPurchase() {
    BusyUntil(*m_buildButton, m_planetController->GetTechnologyUpgradeCosts(m_planetTechnology->TechnologyId()),
        [this, technology = m_planetTechnology](const BuildListCostResponse& price) {
            if (price.IsSuccess()) {
                m_constructionManager->ShowPurchaseTechnologyDialog(price.Success(), *technology);
            } else {
                m_toolTipController->ShowError(price);
            }
            UpdateButtonState();
        })
        .WhileEnabled(this);
}

bool BuildButtonStateManager::HasUpgradeWarning() const {
    const auto& planet = m_planetModel->CurrentSpaceObject().Value();
    const bool isMoving = planet && planet->Relocation && planet->Relocation->State == RelocationStateType::Pending;
    return isMoving && GetButtonState() != AccelerateHalveTime && GetButtonState() != AccelerateFinish;
}

bool BuildButtonStateManager::HasBonusCapWarning() const {
    const auto& warnings = m_settingsModel->Warning().Value();
    return warnings && warnings->BonusCapWarning &&
           m_planetTechnology->Upgrade->HasWarning(UpgradeWarningType::BonusCapReached);
}

}  // namespace zorna

#include "moc_BuildButtonStateManager.cpp"
