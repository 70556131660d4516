#include "planet/screens/construction/actions/BuildButton.h"

#include "api/staticdata/records/Technology.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/RefusalReasons.h"
#include "core/enums/Resources.h"
#include "core/enums/Units.h"
#include "core/formatting/Markup.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/BuildListEntry.h"
#include "planet/records/PlanetTechnology.h"

namespace zorna {
namespace {

using enum BuildButtonState;

std::string NameOfFirst(const BuildListEntries& queue) {
    return queue.empty() || !queue.front().Technology ? "" : EscapeMarkup(queue.front().Technology->Name);
}

}  // namespace

void BuildButton::SetState(BuildButtonState state, BuildButtonState subState) {
    m_state = state;
    m_substate = subState;
    m_isOpen = m_isOpen && HasMore();
    SetActive(state != ShowTechTree && state != BuildButtonState::Hide);
    if (state != Unknown) {
        Localize(Caption());
    }
    emit StateChanged();
}

bool BuildButton::CanBePressed() const {
    return IsOffer() || m_state == UpgradeEnabled || m_state == ResearchEnabled || m_state == BuildEnabled;
}

Localizable BuildButton::Caption() const {
    const std::string key = GetLocaKey(m_state);
    if (m_state == ConstructionInProgress || m_state == LifeFormConstructionInProgress) {
        // A building of the planet or one of its lifeform can be in the way.
        const std::string building = NameOfFirst(m_planetModel->Construction().Value());
        const std::string ofLifeform = NameOfFirst(m_planetModel->LifeformBuilding().Value());
        const bool isLifeform = m_state == LifeFormConstructionInProgress || building.empty();
        return {key, {isLifeform ? ofLifeform : building}};
    }
    const PlanetTechnologyPtr& selected = m_technologyModel->SelectedPlanetaryTechnology.Value();
    if (m_state == RequiresCharacterClass && selected) {
        const auto required = GetPlayerClass(static_cast<ShipTypes>(selected->TechnologyId()));
        const StaticTechnologyPtr ship = m_technologyModel->GetStaticTechnology(selected->TechnologyId());
        return {"ResourceConstructionPanel.ClassRequired." + std::to_string(static_cast<int>(required)),
            {ship ? EscapeMarkup(ship->Name) : ""}};
    }
    return {key};
}

QString BuildButton::StateFace() const { return QString::fromStdString(GetSpriteName(m_state)); }

bool BuildButton::CostsDarkMatter() const {
    return m_state == HireCommander || m_state == TopUpDarkMatter || m_state == BuyWithDarkMatter;
}

bool BuildButton::CanOrder() const {
    return m_substate == UpgradeEnabled || m_substate == ResearchEnabled || m_substate == BuildEnabled;
}

PriceFace BuildButton::Price() const {
    if (m_state != BuyWithDarkMatter && !HalvesTime() && !Finishes()) {
        return {};
    }
    const PlanetTechnologyPtr& selected = m_technologyModel->SelectedPlanetaryTechnology.Value();
    if (!selected) {
        return {};
    }
    std::int64_t price = 0;
    if (m_state == BuyWithDarkMatter) {
        // The price for one unit or level: how many units the player wants is not known here.
        price = selected->Upgrade ? selected->Upgrade->DarkMatterCost : 0;
    } else if (const BuildListEntry* entry = m_planetModel->GetBuildListEntryForTechnology(
                   m_technologyModel->CurrentBuildPage.Value(), selected->TechnologyId(), false);
        entry != nullptr && entry->Accelerate) {
        price = entry->Accelerate->DarkMatterCost;
    }
    return price > 0 ? PriceFace(Cost{ResourceType::DarkMatter, price}) : PriceFace();
}

BuildButtonState BuildButton::Order() const {
    const BuildButtonState order = HalvesTime() || Finishes() ? m_substate : m_state;
    const bool isMissing = order == BuyWithDarkMatter || order == TopUpDarkMatter;
    return isMissing ? MissingResources : order == HireCommander ? BuildListQueueFull : order;
}

Localizable BuildButton::OrderCaption() const {
    const BuildButtonState order = Order();
    // Beside an offer there is no room for the list of requirements, so the button only says that some are missing.
    return {order == ShowTechTree ? GetLocaKey(NotPossibleReason::MissingPrerequisites) : GetLocaKey(order)};
}

bool BuildButton::HasMore() const { return m_substate == HireCommander && (HalvesTime() || Finishes()); }

void BuildButton::OnDropdownTriggerClicked() {
    m_isOpen = !m_isOpen && HasMore();
    emit StateChanged();
}

void BuildButton::CloseSubmenu() {
    m_isOpen = false;
    emit StateChanged();
}

}  // namespace zorna

#include "moc_BuildButton.cpp"
