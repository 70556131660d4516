#include "ui/inputs/amounts/NumberSelector.h"

#include <algorithm>

namespace zorna {

void NumberSelector::OnCreated() {
    m_number->SetValue(m_value);
    m_number->OnValueChanged()
        .Subscribe([this](std::int64_t typed) {
            // The value follows each digit, so that a price does, too. A number that goes round waits for the end of
            // the edit, as "12" begins with 1.
            if (!m_goesRound && typed >= m_min && typed != m_value) {
                Choose(typed);
            }
        })
        .AddTo(m_lifetime);
    m_number->TextValue()
        .OnDeselect()
        .Subscribe([this](const std::string&) {
            if (const std::int64_t typed = m_number->Value(); typed != 0 && typed != m_value) {
                Choose(typed);
            } else {
                SetValue(m_value);
            }
        })
        .AddTo(m_lifetime);
}

void NumberSelector::SetValue(std::int64_t value) {
    m_value = std::clamp(value, m_min, m_max);
    if (m_number != nullptr) {
        m_number->SetValue(m_value);
    }
    emit Changed();
}

void NumberSelector::SetBounds(std::int64_t min, std::int64_t max) {
    m_min = min;
    m_max = std::max(min, max);
    const std::int64_t before = m_value;
    SetValue(m_value);
    if (m_value != before) {
        m_changes.OnNext(m_value);
    }
}

void NumberSelector::Choose(std::int64_t value) {
    const std::int64_t shown = m_number->Value();
    const std::int64_t before = m_value;
    m_value = std::clamp(m_goesRound && (value < m_min || value > m_max) ? m_min : value, m_min, m_max);
    if (m_value != before) {
        // The price comes first: a number that seems too dear and can't be less hides its field.
        m_changes.OnNext(m_value);
    }
    SetValue(m_value);
    m_number->SayUnless(shown);
}

}  // namespace zorna

#include "moc_NumberSelector.cpp"
