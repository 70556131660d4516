#include "planet/screens/construction/dialogs/DemolishBuildingModal.h"

#include <algorithm>

#include "core/enums/RefusalReasons.h"
#include "core/formatting/Markup.h"
#include "core/time/DurationOf.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"
#include "planet/records/BuildOptions.h"
#include "planet/screens/construction/dialogs/CostPanel.h"
#include "ui/kit/components/Injects.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {
namespace {
const Injects<DemolishBuildingModal> kInjects;
}

void DemolishBuildingModal::OnCreated() {
    BaseModalWindow::OnCreated();
    m_closeFormButton->OnClickAsObservable().Subscribe([this](Unit) { Close(); }).AddTo(Lasting());
}

DemolishBuildingModal& DemolishBuildingModal::SetCosts(
    const DemolishOption& option, const std::string& technologyName) {
    m_isPossible = CanBePaid(option);
    SetContentLocaKey(
        m_isPossible ? "DemolishCostTooltip.TeardownPossibleLabel" : "DemolishBuildingModal.TeardownImpossibleLabel",
        {EscapeMarkup(technologyName)});
    m_reasonKey = m_isPossible ? QString() : ToText(TextKeyOf(option.NotPossibleReasons));
    m_costs.clear();
    if (m_isPossible || option.Duration > 0) {
        const auto add = [this](const CostPanel& line) { m_costs.append(QVariant::fromValue(line)); };
        for (const CostReduction& reduction : option.CostReduction) {
            if (reduction.Percentage > 0 && reduction.Technology) {
                add(CostPanel::SetCost(*reduction.Technology, reduction.Percentage));
            }
        }
        for (const Consumption& cost : option.Costs) {
            if (cost.Amount > 0) {
                const bool isMissing = m_resourcesModel->GetMissingAmount(cost.Resource, cost.Amount) > 0;
                add(CostPanel::SetCost(cost.Resource, cost.Amount, isMissing));
            }
        }
        if (option.Duration > 0) {
            add(CostPanel::SetDuration(
                "DemolishCostTooltip.Duration", DurationOf<std::chrono::seconds>(option.Duration)));
        }
    }
    emit CostsChanged();
    return *this;
}

/// Resources may have come in since the server has told that they are missing. Nothing else goes away by itself.
bool DemolishBuildingModal::CanBePaid(const DemolishOption& option) const {
    const bool onlyResourcesAreMissing = std::ranges::all_of(option.NotPossibleReasons,
        [](const auto& reason) { return reason.Reason == NotPossibleReason::MissingResources; });
    return option.Possible || (m_planetModel->CurrentSpaceObject().Value() && onlyResourcesAreMissing &&
                                  m_resourcesModel->CanCoverConsumption(option.Costs));
}

}  // namespace zorna

#include "moc_DemolishBuildingModal.cpp"
