#include "ui/frame/menu/radial/RadialPopUpButton.h"

#include "ui/frame/menu/radial/RadialFooterButton.h"
#include "ui/kit/components/TransformExtensions.h"

namespace zorna {

void RadialPopUpButton::OnCreated() {
    m_button = TransformExtensions::GetComponentInRealParent<RadialFooterButton>(*this, true);
}

void RadialPopUpButton::SetActive(bool isActive) {
    m_isActive = isActive;
    setVisible(isActive);
}

void RadialPopUpButton::SetHighlighted(bool isHighlighted) {
    if (std::exchange(m_isHighlighted, isHighlighted) != isHighlighted) {
        emit HighlightedChanged();
    }
}

void RadialPopUpButton::OnButtonClicked() { m_button->Choose(*this); }

void RadialPopUpButton::mousePressEvent(QMouseEvent* event) { m_button->OnSlide(event->scenePosition()); }
void RadialPopUpButton::mouseMoveEvent(QMouseEvent* event) { m_button->OnSlide(event->scenePosition()); }
void RadialPopUpButton::mouseReleaseEvent(QMouseEvent* event) { m_button->OnButtonReleased(event->scenePosition()); }

}  // namespace zorna

#include "moc_RadialPopUpButton.cpp"
