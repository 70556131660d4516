#include "ui/inputs/fields/PlainInput.h"

#include "core/results/IErrorToast.h"
#include "ui/inputs/fields/TextInputFieldExtensions.h"

namespace zorna {

void PlainInput::SetValueWithoutNotify(const std::string& value) {
    Field()->SetTextWithoutNotify(QString::fromStdString(value));
}

void PlainInput::ResetValue() {
    FormInput::ResetValue();
    SetPlaceholderValue("");
}

void PlainInput::SetPlaceholderValueFromLoca(const std::string& placeholderLocaKey, const TextParameters& values) {
    if (m_localizedPlaceholder != nullptr) {
        m_localizedPlaceholder->Localize(placeholderLocaKey, values);
    }
}

void PlainInput::SetPlaceholderValue(const std::string& placeholderValue) {
    if (m_localizedPlaceholder != nullptr) {
        m_localizedPlaceholder->SetText(placeholderValue);
    }
}

void PlainInput::SetError(const std::string& errorMessageLocKey, const TextParameters& values) {
    if (ErrorLabel() != nullptr) {
        ErrorLabel()->setVisible(true);
        ShowError(errorMessageLocKey, values);
    } else {
        IErrorToast::TellError({errorMessageLocKey, values});
    }
}

void PlainInput::ResetError() {
    if (ErrorLabel() != nullptr) {
        ErrorLabel()->setVisible(false);
    }
}

bool PlainInput::IsErrorShown() const { return ErrorLabel() != nullptr && ErrorLabel()->isVisible(); }

void PlainInput::OnEnabled() { KeepTextOnSoftKeyboardHide(*Field()).WhileEnabled(this); }

}  // namespace zorna

#include "moc_PlainInput.cpp"
