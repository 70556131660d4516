#include "ui/inputs/fields/FormInput.h"

#include "ui/kit/spoken/SpokenLabel.h"

namespace zorna {

void FormInput::SetField(InputField* field) {
    m_inputField = field;
    connect(field, &InputField::Submitted, this, &FormInput::Submitted);
}

void FormInput::Reset() {
    ResetValue();
    ResetError();
}

bool FormInput::ShowRefusal(const std::string& sent, const Localizable& reason) {
    if (GetValue() != sent) {
        return false;
    }
    SetError(reason.Key, reason.Parameters);
    return IsEnabledInHierarchy();
}

bool FormInput::Fits(const QString& text) const {
    return m_minTextLength <= text.size() && text.size() <= m_maxTextLength;
}

void FormInput::ResetErrorOnce(std::function<bool()> fits) {
    m_correction = m_inputField->OnValueChanged().Subscribe([this, fits = std::move(fits)](const QString&) {
        if (fits()) {
            ResetError();
        }
    });
}

void FormInput::ShowError(const std::string& key, const TextParameters& values) {
    m_errorLabel->Localize(key, values);
    SayAtOnce(*m_errorLabel);
    ResetErrorOnce([this, refused = m_inputField->Text()] {
        return m_inputField->IsFocused() && m_inputField->Text() != refused;
    });
    if (m_cameraShake != nullptr) {
        m_cameraShake->ShakeDefault();
    }
}

}  // namespace zorna

#include "moc_FormInput.cpp"
