#include "planet/screens/construction/technology/BuildMenuInfo.h"

#include <algorithm>

#include "core/enums/ResourceKinds.h"
#include "core/enums/Technologies.h"
#include "core/formatting/Dates.h"
#include "core/localization/WordTables.h"
#include "planet/models/ResourcesModel.h"
#include "planet/records/PlanetTechnology.h"
#include "planet/screens/construction/ConstructionManager.h"
#include "planet/screens/construction/technology/UnitStatsDisplay.h"
#include "ui/cells/Faces.h"
#include "ui/kit/texts/ToText.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

/// A time without an end: it has more seconds than any time that can be written.
constexpr std::int64_t kEndless = 922337203685;
/// The text in place of the time when the planet can never pay.
constexpr const char* kOutOfReach = "UpgradeAvailable.Unknown";

template <class Entry>
Entry EnergyOf(const std::vector<Entry>& entries) {
    const auto found = std::ranges::find(entries, ResourceType::Energy, &Entry::Resource);
    return found != entries.end() ? *found : Entry();
}

}  // namespace

void BuildMenuInfo::OnEnabled() {
    m_technologyModel->SelectedPlanetaryTechnology.NotNull()
        .Subscribe([this](const PlanetTechnologyPtr& technology) { Show(technology); })
        .WhileEnabled(this);
    m_resourceModel->LastResourcesUpdate().Subscribe([this](TimePoint) { ShowCosts(); }).WhileEnabled(this);
}

/// Closes the values of the unit, as they may have changed when the player comes back.
void BuildMenuInfo::OnDisabled() {
    if (m_unitDetails != nullptr) {
        m_unitDetails->Hide();
    }
}

void BuildMenuInfo::Show(const PlanetTechnologyPtr& technology) {
    m_planetTechnology = technology;
    const bool isUnit = technology->Types == BuildTypes::Ship || technology->Types == BuildTypes::Defense;
    if (m_unitDetails != nullptr) {
        isUnit ? m_unitDetails->Show(*technology) : m_unitDetails->Hide();
    }
    m_hasOption = Option() != nullptr;
    m_duration.clear();
    m_researchNetwork = 0;
    if (m_hasOption) {
        ShowDuration(*Option());
    }
    if (technology->Upgrade) {
        m_requiredForLevel->Localize("ResourceConstructionPanel.RequiredForLevel", {technology->Upgrade->TargetLevel});
        if (technology->ResearchNetwork && technology->Upgrade->Possible) {
            m_researchNetwork = technology->ResearchNetwork->ResearchLaboratoryLevelSum;
        }
    } else if (technology->Build) {
        m_requiredForLevel->Localize("ResourceConstructionPanel.RequiredPerPiece", {std::int64_t{0}});
    }
    FindEnergy();
    emit TechnologyChanged();
    m_costs.reset();
    ShowCosts();
}

const BuildOption* BuildMenuInfo::Option() const {
    if (!m_planetTechnology) {
        return nullptr;
    }
    const auto& option = m_planetTechnology->Upgrade ? m_planetTechnology->Upgrade : m_planetTechnology->Build;
    return option ? &*option : nullptr;
}

/// Shows the costs. What is missing follows the resources that the planet has now.
void BuildMenuInfo::ShowCosts() {
    const BuildOption* option = Option();
    if (option == nullptr) {
        return;
    }
    std::vector<Cost> costs;
    if (option->Costs) {
        for (Cost cost : *option->Costs) {
            if (cost.Amount > 0 && ResourceKinds::IsOneOf(ResourceKinds::kPaid, cost.Resource)) {
                cost.Missing = m_resourceModel->GetMissingAmount(cost.Resource, cost.Amount);
                costs.push_back(cost);
            }
        }
    }
    const auto waitTime = QString::fromStdString(m_constructionManager->CalculateAvailabilityTime(*m_planetTechnology));
    if (costs == m_costs && waitTime == m_waitTime) {
        return;
    }
    if (costs != m_costs) {
        m_costItems = Faces<PriceFace>(costs);
        if (m_energy) {
            m_costItems.append(QVariant::fromValue(*m_energy));
        }
        m_costs = std::move(costs);
    }
    m_waitTime = waitTime;
    m_isOutOfReach = waitTime == QString::fromStdString(WordTables::Text(kOutOfReach));
    emit CostsChanged();
}

void BuildMenuInfo::TellOutOfReach() { m_toasts->ShowInfoForKey(kOutOfReach); }

void BuildMenuInfo::FindEnergy() {
    std::int64_t used = 0;
    std::int64_t made = 0;
    std::int64_t total = 0;
    if (m_planetTechnology->IsBuilding() || m_planetTechnology->IsResearch()) {
        if (const auto& upgrade = m_planetTechnology->Upgrade) {
            used = EnergyOf(upgrade->Consumption).ConsumptionDifference;
            made = EnergyOf(upgrade->Production).ProductionDifference;
            total = EnergyOf(upgrade->Production).Amount;
        }
    } else if (m_planetTechnology->Types != BuildTypes::Unknown) {
        used = EnergyOf(m_planetTechnology->Consumption).SingleUnitConsumption;
        if (const auto& build = m_planetTechnology->Build) {
            made = EnergyOf(build->Production).SingleUnitProduction;
            total = EnergyOf(build->Production).Amount;
        }
    }
    m_energy.reset();
    if (used > 0) {
        m_energy.emplace(Cost{ResourceType::Energy});
        m_energy->Amount = ToText(used);
        m_energy->Brief = ToShortText(used);
    } else if (made > 0) {
        m_energy.emplace(Cost{ResourceType::Energy});
        m_energy->Amount = ToText(total);
        m_energy->Gain = "(+" + ToText(made) + ")";
        m_energy->Brief = "+" + ToShortText(made);
    }
}

void BuildMenuInfo::ShowDuration(const BuildOption& option) {
    m_isEndless = option.Duration >= kEndless;
    m_duration =
        m_isEndless
            ? QString()
            : QString::fromStdString(FormatTimeSpan(std::chrono::seconds(std::max<std::int64_t>(0, option.Duration))));
}

}  // namespace zorna

#include "moc_BuildMenuInfo.cpp"
