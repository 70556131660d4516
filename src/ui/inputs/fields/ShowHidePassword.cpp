#include "ui/inputs/fields/ShowHidePassword.h"

#include "ui/kit/texts/FontAwesomeHelper.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {

void ShowHidePassword::TogglePassword() {
    if (m_input == nullptr) {
        return;
    }
    m_isShown = m_input->GetContent() == InputField::Password;
    m_input->SetContent(m_isShown ? InputField::Standard : InputField::Password);
    emit PasswordToggled();
}

QString ShowHidePassword::PasswordIcon() const {
    const std::string_view icon = m_isShown ? FontAwesomeHelper::EyeSlash : FontAwesomeHelper::Eye;
    return ToText(icon);
}

}  // namespace zorna

#include "moc_ShowHidePassword.cpp"
