#include "ui/inputs/amounts/MaxAmountInput.h"

#include <fmt/format.h>

#include "core/formatting/Numbers.h"
#include "core/localization/WordTables.h"

namespace zorna {

void MaxAmountInput::SetMax(std::int64_t max) {
    m_amountInput->Max = max;
    m_maxLocaField->SetText(
        fmt::format("[ {}.: {} ]", WordTables::Text("FleetBriefing.MaxButtonText"), ToStringWithCulture(max)));
}

void MaxAmountInput::OnButtonAction() {
    if (m_fillsInMax) {
        SetValue(Max());
    }
    m_buttonAction.OnNext({});
}

void MaxAmountInput::OnCreated() {
    m_button->OnClickAsObservable().Subscribe([this](Unit) { OnButtonAction(); }).AddTo(m_lifetime);
    if (m_maxOfLook) {
        SetMax(*m_maxOfLook);
    }
}

}  // namespace zorna

#include "moc_MaxAmountInput.cpp"
