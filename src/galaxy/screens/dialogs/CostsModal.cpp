#include "galaxy/screens/dialogs/CostsModal.h"

#include <algorithm>

#include "planet/models/ResourcesModel.h"
#include "planet/records/BuildOptions.h"
#include "ui/prices/PriceFace.h"

namespace zorna {

CostsModal& CostsModal::SetCosts(std::vector<Cost> costs) {
    m_following = m_resources->LastResourcesUpdate().Subscribe([this, costs = std::move(costs)](TimePoint) {
        if (!IsBusy()) {
            ShowCosts(costs);
        }
    });
    return *this;
}

void CostsModal::ShowCosts(std::vector<Cost> costs) {
    m_costs.clear();
    m_isCovered = true;
    for (Cost& cost : costs) {
        const auto there = static_cast<std::int64_t>(m_resources->GetResourceAmount(cost.Resource));
        cost.Missing = std::max<std::int64_t>(cost.Amount - there, 0);
        m_isCovered = m_isCovered && cost.Missing == 0;
        if (cost.Amount > 0) {
            m_costs.append(QVariant::fromValue(PriceFace(cost)));
        }
    }
    emit CostsChanged();
}

}  // namespace zorna

#include "moc_CostsModal.cpp"
