#include "ui/inputs/amounts/AmountInput.h"

#include "core/formatting/Numbers.h"

namespace zorna {
namespace {

/// Input methods and some scripts have digits of their own.
std::string WithPlainDigits(QString text) {
    for (QChar& character : text) {
        if (character.isDigit()) {
            character = QChar('0' + character.digitValue());
        }
    }
    return text.toStdString();
}

}  // namespace

void AmountInput::OnCreated() {
    InputField& field = *m_textValue->Field();
    field.OnValueChanged()
        .Subscribe([this, &field](const QString& text) {
            if (!field.IsComposing()) {
                const std::string digits = WithPlainDigits(text);
                NotifyOnChange(digits);
                m_texts.OnNext(digits);
            }
        })
        .AddTo(m_lifetime);
    m_textValue->OnSelect().Subscribe([this](const std::string& text) { BeginEdit(text); }).AddTo(m_lifetime);
    m_textValue->OnDeselect().Subscribe([this](const std::string&) { EndEdit(); }).AddTo(m_lifetime);
    connect(m_textValue, &FormInput::Submitted, &field, &InputField::EndEdit);
    if (m_isValueSetOnce) {
        ShowValue();
    } else {
        SetValue(DefaultValue);
    }
}

void AmountInput::SetMax(std::int64_t max) {
    if (std::exchange(m_max, max) != max) {
        emit MaxChanged();
    }
}

void AmountInput::SetValue(std::int64_t value) {
    m_isValueSetOnce = true;
    const std::int64_t before = std::exchange(m_currentValue, std::min(value, m_max));
    if (m_textValue != nullptr) {
        ShowValue();
    }
    if (m_currentValue != before) {
        emit ValueChanged();
        m_changes.OnNext(m_currentValue);
    }
}

void AmountInput::ShowValue() {
    std::string text;
    // An emptied field stays empty while it is edited, or the old value could not come back.
    const bool isEmptied = m_before && m_textValue->Value().empty();
    if (m_currentValue > 0 || (m_currentValue < 0 && m_canBeNegative) ||
        (m_currentValue == 0 && m_canBeZero && !isEmptied)) {
        text = ToStringWithCulture(m_currentValue);
    } else if (m_canBeEmpty) {
        m_currentValue = 0;
    } else {
        m_currentValue = DefaultValue;
        text = std::to_string(DefaultValue);
    }
    m_textValue->Field()->Rewrite(QString::fromStdString(text));
}

void AmountInput::NotifyOnChange(const std::string& text) {
    const auto value = TryParseLongWithCulture(text);
    if (value && *value != m_currentValue) {
        SetValue(*value);
    }
}

void AmountInput::BeginEdit(const std::string& text) {
    if (m_clearOnSelection) {
        m_before.emplace(text, std::exchange(m_canBeEmpty, true));
        // What comes back when nothing else is typed.
        m_textValue->SetPlaceholderValue(text);
        m_textValue->SetValue("");
    }
}

void AmountInput::EndEdit() {
    if (const auto before = std::exchange(m_before, {})) {
        m_canBeEmpty = before->second;
        m_textValue->SetPlaceholderValue("");
        if (m_textValue->Value().empty()) {
            m_textValue->SetValue(before->first);
        }
    }
    if (m_currentValue == 0 && !m_canBeZero && !m_canBeEmpty) {
        // A typed 0 gives way to the default.
        SetValue(0);
    }
    // What stands there is what counts.
    if (TryParseLongWithCulture(WithPlainDigits(m_textValue->Field()->Text())) != m_currentValue) {
        ShowValue();
    }
}

}  // namespace zorna

#include "moc_AmountInput.cpp"
