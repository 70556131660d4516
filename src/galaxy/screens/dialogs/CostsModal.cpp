#include "galaxy/screens/dialogs/CostsModal.h"

#include <algorithm>

#include "planet/models/ResourcesModel.h"
#include "planet/records/BuildOptions.h"
#include "ui/cells/numbers/CostFace.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/kit/buttons/ButtonSimple.h"
#include "ui/kit/components/Injects.h"

namespace zorna {
namespace {
const Injects<CostsModal> kInjects;
}

CostsModal& CostsModal::SetContent(const Localizable& text) {
    m_contentText->Localize(text.Key, text.Parameters);
    return *this;
}

CostsModal& CostsModal::SetCosts(const std::vector<Cost>& costs) {
    m_costs.clear();
    m_isCovered = true;
    for (Cost cost : costs) {
        const auto there = static_cast<std::int64_t>(m_resources->GetResourceAmount(cost.Resource));
        cost.Missing = std::max<std::int64_t>(cost.Amount - there, 0);
        m_isCovered = m_isCovered && cost.Missing == 0;
        if (cost.Amount > 0) {
            m_costs.append(QVariant::fromValue(CostFace(cost)));
        }
    }
    emit CostsChanged();
    return *this;
}

void CostsModal::Ask(std::function<Observable<Unit>()> yes) {
    m_noButton->OnClickAsObservable().Subscribe([this](Unit) { Close(); }).AddTo(Lasting());
    m_yesButton->OnClickAsObservable()
        .Subscribe([this, yes = std::move(yes)](Unit) { BusyUntil(*this, yes(), [](Unit) {}).AddTo(Lasting()); })
        .AddTo(Lasting());
    Show();
}

void CostsModal::SetBusy() {
    m_yesButton->SetBusy();
    m_noButton->SetBusy();
    ShowBusy();
}

}  // namespace zorna

#include "moc_CostsModal.cpp"
