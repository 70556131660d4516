#include "ui/inputs/amounts/AmountInput.h"

#include "core/formatting/Numbers.h"
#include "ui/kit/spoken/SpokenLabel.h"

namespace zorna {
namespace {

/// The text with plain digits, as input methods and some scripts have digits of their own.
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
    SetValue(m_isValueSetOnce ? m_currentValue : DefaultValue);
}

void AmountInput::SetMax(std::int64_t max) {
    if (std::exchange(m_max, max) != max) {
        emit MaxChanged();
    }
}

bool AmountInput::IsAllowed(std::int64_t value) const {
    return value > 0 || (value < 0 && m_canBeNegative) || (value == 0 && m_canBeZero);
}

void AmountInput::SetValue(std::int64_t value) {
    m_isValueSetOnce = true;
    const bool isUntouched = m_whenEmpty && m_textValue->Value().empty();
    // While the player is typing, his text stays until he leaves the field.
    Change(value, !m_whenEmpty);
    if (isUntouched) {
        DropTyped();
    }
}

void AmountInput::DropTyped() {
    if (m_whenEmpty) {
        BeginEdit(Text());
    }
}

void AmountInput::SayUnless(std::int64_t before) {
    // The player knows what he types himself.
    if (m_currentValue != before && !m_textValue->IsFocused()) {
        SayAtOnce(*m_textValue->Field()->Editor(), QString::fromStdString(ToStringWithCulture(m_currentValue)));
    }
}

void AmountInput::Change(std::int64_t value, bool showsIt) {
    value = std::min(value, m_max);
    const std::int64_t now = IsAllowed(value) ? value : m_canBeEmpty ? 0 : DefaultValue;
    const std::int64_t before = std::exchange(m_currentValue, now);
    if (showsIt) {
        ShowValue();
    }
    if (now != before) {
        emit ValueChanged();
        m_changes.OnNext(now);
    }
}

std::string AmountInput::Text() const {
    return IsAllowed(m_currentValue) || !m_canBeEmpty ? ToStringWithCulture(m_currentValue) : "";
}

void AmountInput::ShowValue() {
    if (m_textValue != nullptr) {
        m_textValue->Field()->SetText(QString::fromStdString(Text()));
    }
}

void AmountInput::NotifyOnChange(const std::string& text) {
    if (m_whenEmpty && text.empty()) {
        Change(*m_whenEmpty, false);
        return;
    }
    if (m_whenEmpty && !m_canBeEmpty) {
        // What is typed and cleared again leaves none or the least, not the old value.
        m_whenEmpty = DefaultValue;
        m_textValue->SetPlaceholderValue(ToStringWithCulture(*m_whenEmpty));
    }
    const auto value = TryParseLongWithCulture(text);
    // With a maximum of 0, whatever is typed shows as one 0.
    if (value && (*value != m_currentValue || m_max == 0)) {
        // A 0 that is typed may be the beginning of more.
        Change(*value, !m_whenEmpty || IsAllowed(*value));
    }
}

void AmountInput::BeginEdit(const std::string& text) {
    if (m_clearOnSelection) {
        m_whenEmpty = m_currentValue;
        // The old value stays if nothing is typed, so it stands in the empty field.
        m_textValue->SetPlaceholderValue(text);
        m_textValue->SetValue("");
    }
}

void AmountInput::EndEdit() {
    if (std::exchange(m_whenEmpty, {})) {
        m_textValue->SetPlaceholderValue("");
    }
    // The field shows the value that counts now.
    ShowValue();
}

}  // namespace zorna

#include "moc_AmountInput.cpp"
