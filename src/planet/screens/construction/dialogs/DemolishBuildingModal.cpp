#include "planet/screens/construction/dialogs/DemolishBuildingModal.h"

#include <algorithm>

#include "core/enums/RefusalReasons.h"
#include "core/formatting/Markup.h"
#include "core/time/DurationOf.h"
#include "planet/models/ResourcesModel.h"
#include "planet/records/BuildOptions.h"
#include "planet/screens/construction/dialogs/CostPanel.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {

void DemolishBuildingModal::OnCreated() {
    m_closeFormButton->OnClickAsObservable().Subscribe([this](Unit) { Close(); }).AddTo(Lasting());
}

DemolishBuildingModal& DemolishBuildingModal::SetCosts(
    const DemolishOption& option, const std::string& technologyName) {
    m_following = m_resourcesModel->LastResourcesUpdate().Subscribe([this, option, technologyName](TimePoint) {
        if (!IsBusy()) {
            ShowCosts(option, technologyName);
        }
    });
    return *this;
}

/// Shows the costs. Whether they can be paid is decided here, as the planet's resources may have changed since the
/// server has told its reasons. Its other reasons do not go away by themselves.
void DemolishBuildingModal::ShowCosts(const DemolishOption& option, const std::string& technologyName) {
    const auto isMissing = [this](const Consumption& cost) {
        return m_resourcesModel->GetMissingAmount(cost.Resource, cost.Amount) > 0;
    };
    const bool isShort = std::ranges::any_of(option.Costs, isMissing);
    const bool isRefused = !option.Possible && std::ranges::any_of(option.NotPossibleReasons, [](const auto& reason) {
        return reason.Reason != NotPossibleReason::MissingResources;
    });
    m_isPossible = !isRefused && !isShort;
    SetContentLocaKey(
        m_isPossible ? "DemolishCostTooltip.TeardownPossibleLabel" : "DemolishBuildingModal.TeardownImpossibleLabel",
        {EscapeMarkup(technologyName)});
    m_reasonKey = ToText(m_isPossible ? ""
                         : isRefused  ? TextKeyOf(option.NotPossibleReasons)
                                      : GetLocaKey(NotPossibleReason::MissingResources));
    QVariantList costs;
    if (m_isPossible || option.Duration > 0) {
        const auto add = [&costs](const CostPanel& line) { costs.append(QVariant::fromValue(line)); };
        for (const CostReduction& reduction : option.CostReduction) {
            if (reduction.Percentage > 0 && reduction.Technology) {
                add(CostPanel::SetCost(*reduction.Technology, reduction.Percentage));
            }
        }
        for (const Consumption& cost : option.Costs) {
            if (cost.Amount > 0) {
                add(CostPanel::SetCost(cost.Resource, cost.Amount, isMissing(cost)));
            }
        }
        if (option.Duration > 0) {
            add(CostPanel::SetDuration(
                "DemolishCostTooltip.Duration", DurationOf<std::chrono::seconds>(option.Duration)));
        }
    }
    m_costs = std::move(costs);
    emit CostsChanged();
}

}  // namespace zorna

#include "moc_DemolishBuildingModal.cpp"
