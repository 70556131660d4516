#include "ui/kit/buttons/TooltipButton.h"

namespace zorna {

void TooltipButton::OnRefused() {
    emit NonInteractableClicked();
    m_nonInteractableClicks.OnNext({});
    Pressable::OnRefused();
}

}  // namespace zorna

#include "moc_TooltipButton.cpp"
