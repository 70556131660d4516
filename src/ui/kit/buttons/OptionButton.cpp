#include "ui/kit/buttons/OptionButton.h"

namespace zorna {

/// Sets the icon. Without one the button is hidden; one that always has an icon is in sight when its look says so.
void OptionButton::SetButtonType(BaseIcon icon) {
    m_icon = icon;
    const bool isLeftOut = icon == BaseIcon::DISABLED;
    if (std::exchange(m_isLeftOut, isLeftOut) != isLeftOut) {
        ToggleVisibility(!isLeftOut);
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
