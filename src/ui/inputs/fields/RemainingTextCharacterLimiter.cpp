#include "ui/inputs/fields/RemainingTextCharacterLimiter.h"

#include "core/formatting/Numbers.h"

namespace zorna {

std::int64_t RemainingTextCharacterLimiter::RemainingCharacterCount() const {
    return m_inputField->CharacterLimit() - m_inputField->Text().size();
}

void RemainingTextCharacterLimiter::OnTextChanged() {
    m_charactersRemaining->Localize(RemainingCharactersLocKey, {ToStringWithCulture(RemainingCharacterCount())});
}

void RemainingTextCharacterLimiter::OnEnabled() {
    connect(m_inputField, &InputField::TextChanged, this, &RemainingTextCharacterLimiter::OnTextChanged,
        Qt::UniqueConnection);
    OnTextChanged();
}

}  // namespace zorna

#include "moc_RemainingTextCharacterLimiter.cpp"
