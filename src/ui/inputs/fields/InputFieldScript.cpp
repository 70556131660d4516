#include "ui/inputs/fields/InputFieldScript.h"

namespace zorna {

void InputFieldScript::SetField(InputField* field) {
    FormInput::SetField(field);
    m_changes = field->OnValueChanged().Subscribe([this](const QString&) { m_isLengthValid = IsValidInputLength(); });
}

void InputFieldScript::SetError(const std::string& errorMessageLocKey, const TextParameters& values) {
    m_errorPanel->setVisible(true);
    ShowError(errorMessageLocKey, values);
}

void InputFieldScript::SetMinTextLength(int length) {
    FormInput::SetMinTextLength(length);
    if (Field() != nullptr) {
        Field()->NotifyOfValue();
    }
}

void InputFieldScript::SetMaxTextLength(int length) {
    FormInput::SetMaxTextLength(length);
    if (Field() != nullptr) {
        Field()->NotifyOfValue();
    }
}

Observable<bool> InputFieldScript::IsInputLengthValid() const {
    return m_isLengthValid.NotNull().Map([](const std::optional<bool>& isValid) { return *isValid; });
}

}  // namespace zorna

#include "moc_InputFieldScript.cpp"
