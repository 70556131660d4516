#include "ui/kit/buttons/OptionButton.h"

namespace zorna {

/// Whether a button with an icon is in sight is up to its look.
void OptionButton::SetButtonType(BaseIcon icon) {
    const BaseIcon before = std::exchange(m_icon, icon);
    if ((before == BaseIcon::DISABLED) != (icon == BaseIcon::DISABLED)) {
        ToggleVisibility(icon != BaseIcon::DISABLED);
    }
    emit IconChanged();
}

void OptionButton::SetSprite(const std::string& name) {
    m_icon = BaseIcon::CUSTOM;
    m_sprite = QString::fromStdString(name);
    emit IconChanged();
}

void OptionButton::SetIndicatorValue(const std::string& value) {
    if (m_indicator != nullptr) {
        m_indicator->SetText(value);
    }
}

void OptionButton::ToggleIndicator(bool isShown) {
    if (m_indicatorContainer != nullptr) {
        m_indicatorContainer->setVisible(isShown);
    }
}

}  // namespace zorna

#include "moc_OptionButton.cpp"
