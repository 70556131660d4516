#include "galaxy/screens/system/NumberSelector.h"

#include <algorithm>

namespace zorna {

void NumberSelector::OnCreated() {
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
    m_number->SetValue(m_value);
}

void NumberSelector::SetValue(std::int64_t value) {
    m_value = std::clamp(value, m_min, m_max);
    m_number->SetValue(m_value);
}

void NumberSelector::SetBounds(std::int64_t min, std::int64_t max) {
    m_min = min;
    m_max = std::max(min, max);
    SetValue(m_value);
}

void NumberSelector::Choose(std::int64_t value) {
    SetValue(value < m_min || value > m_max ? m_min : value);
    m_changes.OnNext(m_value);
}

}  // namespace zorna

#include "moc_NumberSelector.cpp"
