#include "ui/inputs/amounts/MaxAmountInput.h"

#include <fmt/format.h>

#include "core/formatting/Numbers.h"
#include "core/localization/WordTables.h"

namespace zorna {

void MaxAmountInput::SetValue(std::int64_t value) {
    m_amountInput->SetValue(value);
    m_amountInput->DropTyped();
}

void MaxAmountInput::SetMax(std::int64_t max) {
    m_amountInput->SetMax(max);
    std::string most = WordTables::Text("FleetBriefing.MaxButtonText");
    // The full stop goes, which some languages write behind this short word.
    if (most.ends_with('.')) {
        most.pop_back();
    }
    m_maxLocaField->SetText(fmt::format("[ {}.: {} ]", most, ToStringWithCulture(max)));
    emit MaxChanged();
}

void MaxAmountInput::SetMaxOfLook(double max) {
    m_maxOfLook = static_cast<std::int64_t>(max);
    if (isComponentComplete()) {
        SetMax(*m_maxOfLook);
    }
}

void MaxAmountInput::OnButtonAction() {
    const std::int64_t before = Value();
    if (m_fillsInMax) {
        SetValue(Max());
    }
    m_buttonAction.OnNext({});
    m_amountInput->SayUnless(before);
}

void MaxAmountInput::OnCreated() {
    m_button->OnClickAsObservable().Subscribe([this](Unit) { OnButtonAction(); }).AddTo(m_lifetime);
    if (m_maxOfLook) {
        SetMax(*m_maxOfLook);
    }
}

}  // namespace zorna

#include "moc_MaxAmountInput.cpp"
