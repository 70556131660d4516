#include "planet/screens/construction/actions/BuildButtonStateManager.h"

#include <algorithm>

#include "account/models/SettingsModel.h"
#include "api/staticdata/records/Technology.h"
#include "core/enums/Galaxy.h"
#include "core/enums/RefusalReasons.h"
#include "core/enums/panels/ShopPanels.h"
#include "core/localization/WordTables.h"
#include "core/streams/Combine.h"
#include "planet/controllers/BuildListController.h"
#include "planet/controllers/BuildListsResponse.h"
#include "planet/controllers/PlanetController.h"
#include "planet/controllers/PlanetResponses.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"
#include "planet/records/PlanetTechnology.h"
#include "planet/screens/construction/ConstructionManager.h"
#include "planet/screens/construction/actions/BuildButton.h"
#include "planet/screens/construction/actions/BuildDecisions.h"
#include "shell/dialogs/INavigation.h"
#include "shell/dialogs/IQuestions.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/kit/spoken/SpokenLabel.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

using enum BuildButtonState;

const std::optional<BuildOption>& OptionOf(const PlanetTechnology& technology) {
    return technology.Upgrade ? technology.Upgrade : technology.Build;
}

/// Why an order is not possible: what the button says or, where that only names the order, the server's reason.
Localizable ReasonAgainst(BuildButtonState order, const Localizable& caption, const PlanetTechnology& technology) {
    if (order != UpgradeDisabled && order != ResearchDisabled && order != BuildDisabled) {
        return caption;
    }
    const auto& option = OptionOf(technology);
    const std::string known = option ? TextKeyOf(option->NotPossibleReasons) : "";
    return {known.empty() ? "Reason.CannotBuild" : known};
}

}  // namespace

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
    m_technologyModel->SelectedShipyard.Subscribe([this](ShipyardType) { ChangeOrder(); }).WhileEnabled(this);
    // The buttons follow the resources, which come in, and the queues, which come closer to their end.
    WhenAny(m_resourceModel->LastResourcesUpdate(), m_planetModel->BuildList)
        .Subscribe([this](Unit) { UpdateButtonState(); })
        .WhileEnabled(this);
    m_planetModel->IsSwitchingPlanets.Subscribe([this](bool) { UpdateButtonState(); }).WhileEnabled(this);
    m_resourceModel->LastResourcesUpdate()
        .Subscribe([this](TimePoint) { AskWhenPriceIsDoubtful(); })
        .WhileEnabled(this);
}

bool BuildButtonStateManager::IsPriceDoubtful() const {
    const std::optional<BuildOption>* option = m_planetTechnology ? &OptionOf(*m_planetTechnology) : nullptr;
    if (option == nullptr || !*option || !(*option)->Costs) {
        return false;
    }
    const bool isPaid = std::ranges::all_of(*(*option)->Costs,
        [this](const Cost& cost) { return m_resourceModel->GetMissingAmount(cost.Resource, cost.Amount) == 0; });
    const bool isTooDear = Contains((*option)->NotPossibleReasons, NotPossibleReason::MissingResources);
    return isPaid ? isTooDear : (*option)->Possible;
}

void BuildButtonStateManager::AskWhenPriceIsDoubtful() {
    const bool isDoubtful = IsPriceDoubtful();
    if (std::exchange(m_isDoubtful, isDoubtful) != isDoubtful && isDoubtful && IsHere(m_planetTechnology)) {
        m_planetController->GetCurrentSpaceObjectTechnology(m_planetTechnology->TechnologyId());
    }
}

void BuildButtonStateManager::UpdateButtonState(PlanetTechnologyPtr technology) {
    m_planetTechnology = std::move(technology);
    emit TechnologyChanged();
    m_isDecided = false;
    if (m_planetTechnology) {
        const auto [state, subState] = m_decisions->Build(*m_planetTechnology);
        const bool isKnown = OptionOf(*m_planetTechnology).has_value();
        m_isDecided = isKnown && state != Unknown;
        // Until the options of a technology are known, the buttons stay as they were. Only a change to or from the list
        // of requirements shows at once.
        if (isKnown || (state == ShowTechTree) != (ButtonState.Value() == ShowTechTree)) {
            m_buildButton->SetState(state, subState);
            ButtonSubState = subState;
            ButtonState = state;
        }
    }
    UpdateInteractable();
}

double BuildButtonStateManager::TargetLevel() const {
    return m_planetTechnology && m_planetTechnology->Upgrade
               ? static_cast<double>(m_planetTechnology->Upgrade->TargetLevel)
               : 0;
}

QString BuildButtonStateManager::TechnologyName() const {
    return m_planetTechnology ? QString::fromStdString(m_planetTechnology->Technology->Name) : QString();
}

void BuildButtonStateManager::SetLoading(bool isLoading) {
    m_isLoading = isLoading;
    UpdateInteractable();
}

void BuildButtonStateManager::UpdateInteractable() {
    const bool isFree = m_isDecided && !m_isLoading && !m_planetModel->IsSwitchingPlanets.Value();
    m_buildButton->SetInteractable(isFree);
    if (isFree) {
        m_addToBuildListButton->SetReason(
            ReasonAgainst(m_buildButton->Order(), m_buildButton->OrderCaption(), *m_planetTechnology));
    } else {
        m_buildButton->CloseSubmenu();
    }
}

void BuildButtonStateManager::ResetButton() {
    m_buildButton->CloseSubmenu();
    m_buildButton->ResetButton();
}

bool BuildButtonStateManager::IsWaiting() const {
    const BuildButtonState state = GetButtonState();
    return !m_buildButton->isVisible() || state == UpgradeDisabled || state == ResearchDisabled ||
           state == BuildDisabled || state == MissingResources || (state == BuyWithDarkMatter && IsPriceDoubtful());
}

BuildButtonState BuildButtonStateManager::GetButtonState() const { return m_buildButton->GetState(); }

void BuildButtonStateManager::ChangeOrder() {
    ++m_changes;
    emit OrderChanged();
}

void BuildButtonStateManager::OnBuildClicked() {
    m_buildButton->CloseSubmenu();
    const BuildButtonState state = GetButtonState();
    if (!m_buildButton->CanBePressed()) {
        m_toolTipController->ShowReason(ReasonAgainst(state, m_buildButton->Caption(), *m_planetTechnology));
    } else {
        UnlessItStopsAMove(state, [this, state, technology = m_planetTechnology, units = ChosenUnits()] {
            CarryOut(state, technology, units);
        });
    }
}

void BuildButtonStateManager::OnSubBuildClicked() {
    if (m_buildButton->IsInteractable()) {
        m_buildButton->CloseSubmenu();
        const BuildButtonState state = m_buildButton->GetSubState();
        UnlessItStopsAMove(state, [this, state, technology = m_planetTechnology, units = ChosenUnits()] {
            if (IsHere(technology)) {
                Order(state, technology, units);
            }
        });
    }
}

void BuildButtonStateManager::UnlessItStopsAMove(BuildButtonState state, std::function<void()> carryOut) {
    if (HasUpgradeWarning(state)) {
        m_questions->AskYesNo({"Relocation.BuildUpgradeWarning"}, std::move(carryOut), [] {}, true);
    } else {
        carryOut();
    }
}

void BuildButtonStateManager::OnHireCommanderClicked() {
    m_buildButton->CloseSubmenu();
    m_navigation->GoTo(Game_HomePlanet_Overview_Officers);
}

/// Whether the technology is of the planet that the server holds for the current one, as every order goes there.
bool BuildButtonStateManager::IsHere(const PlanetTechnologyPtr& technology) const {
    return technology && technology->Technology && technology->PlanetId == m_planetModel->TargetSpaceObjectId();
}

void BuildButtonStateManager::CarryOut(
    BuildButtonState state, const PlanetTechnologyPtr& technology, const Units& units) {
    if (!IsHere(technology)) {
        return;
    }
    switch (state) {
        case HireCommander:
            OnHireCommanderClicked();
            break;
        case AccelerateFinish:
        case AccelerateHalveTime:
            m_constructionManager->ShowAccelerateDialog(*technology, m_technologyModel->CurrentBuildPage.Value(),
                state == AccelerateHalveTime, [self = QPointer(this)] {
                    if (self) {
                        self->UpdateButtonState();
                    }
                });
            break;
        case BuyWithDarkMatter:
            OfferPurchase(technology, units.Shipyard);
            break;
        default:
            Order(state, technology, units);
    }
}

void BuildButtonStateManager::Order(BuildButtonState state, const PlanetTechnologyPtr& technology, const Units& units) {
    if (state == BuildEnabled) {
        Send(m_buildListController->BuildProductionItem(
                 *technology->Technology, std::max<std::int64_t>(units.Amount, 1), 0, units.Shipyard),
            technology->Types);
        return;
    }
    if (state != UpgradeEnabled && state != ResearchEnabled) {
        return;
    }
    const auto upgrade = [this, technology] { Upgrade(technology); };
    if (technology->Upgrade->HasLastSlotWarning()) {
        m_constructionManager->CanBuildOrImprove(upgrade);
    } else if (HasBonusCapWarning(*technology)) {
        m_questions->AskYesNo({"Technology.Warning.BonusCapReached"}, upgrade, [] {}, true);
    } else {
        upgrade();
    }
}

void BuildButtonStateManager::Upgrade(const PlanetTechnologyPtr& technology) {
    if (IsHere(technology)) {
        Send(m_buildListController->BuildConstructionOrResearch(*technology->Technology, 0, BuildListAction::Upgrade),
            technology->Types);
    }
}

void BuildButtonStateManager::Send(const Observable<BuildListsResponse>& order, BuildTypes type) {
    BusyUntil(*m_buildButton, order, [this, type](const BuildListsResponse& response) {
        if (response.IsSuccess()) {
            m_constructionManager->CheckQueueAddedTooltip(type);
            // No toast tells of what has begun at once, as everybody sees it.
            if (!m_planetModel->IsQueued(type)) {
                SayAtOnce(*m_buildButton, QString::fromStdString(WordTables::Text("BuildButton.AddedToBuildList")));
            }
        } else {
            m_toolTipController->ShowError(response);
        }
        UpdateButtonState();
    }).WhileEnabled(this);
}

void BuildButtonStateManager::OfferPurchase(const PlanetTechnologyPtr& technology, ShipyardType shipyard) {
    BusyUntil(*m_buildButton, m_planetController->GetTechnologyUpgradeCosts(technology->TechnologyId()),
        [this, technology, shipyard](const BuildListCostResponse& price) {
            if (price.IsSuccess()) {
                m_constructionManager->ShowPurchaseTechnologyDialog(price.Success(), *technology, shipyard);
            } else {
                m_toolTipController->ShowError(price);
            }
            UpdateButtonState();
        })
        .WhileEnabled(this);
}

/// Whether the player is to be warned before this order that his planet is about to move. Only what builds something
/// needs that.
bool BuildButtonStateManager::HasUpgradeWarning(BuildButtonState state) const {
    const auto& planet = m_planetModel->CurrentSpaceObject().Value();
    const bool isMoving = planet && planet->Relocation && planet->Relocation->State == RelocationStateType::Pending;
    return isMoving &&
           (state == BuildEnabled || state == UpgradeEnabled || state == ResearchEnabled || state == BuyWithDarkMatter);
}

bool BuildButtonStateManager::HasBonusCapWarning(const PlanetTechnology& technology) const {
    const auto& warnings = m_settingsModel->Warning().Value();
    return warnings && warnings->BonusCapWarning && technology.Upgrade->HasWarning(UpgradeWarningType::BonusCapReached);
}

}  // namespace zorna

#include "moc_BuildButtonStateManager.cpp"
