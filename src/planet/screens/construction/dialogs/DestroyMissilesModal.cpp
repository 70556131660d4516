#include "planet/screens/construction/dialogs/DestroyMissilesModal.h"

#include <algorithm>

#include "ui/inputs/amounts/MaxAmountInput.h"

namespace zorna {

void DestroyMissilesModal::OnCreated() {
    // The button beside each amount chooses all missiles, or none when all are chosen already.
    for (MaxAmountInput* input : {m_interceptors, m_interplanetary}) {
        input->ButtonAction()
            .Subscribe([input](Unit) { input->SetValue(input->Value() == input->Max() ? 0 : input->Max()); })
            .AddTo(Lasting());
    }
}

void DestroyMissilesModal::Show(Clicked onYesClicked, std::int64_t currAbm, std::int64_t currIpm, std::int64_t level) {
    m_interceptors->SetMax(currAbm);
    m_interplanetary->SetMax(currIpm);
    SetContentLocaKey("DestroyMissiles.MainText", {level, 5 * level, 10 * level});
    Show(std::move(onYesClicked));
}

std::int64_t DestroyMissilesModal::SelectedABM() const {
    return std::clamp<std::int64_t>(m_interceptors->Value(), 0, m_interceptors->Max());
}

std::int64_t DestroyMissilesModal::SelectedIPM() const {
    return std::clamp<std::int64_t>(m_interplanetary->Value(), 0, m_interplanetary->Max());
}

}  // namespace zorna

#include "moc_DestroyMissilesModal.cpp"
