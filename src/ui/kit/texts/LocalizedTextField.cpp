#include "ui/kit/texts/LocalizedTextField.h"

#include "core/localization/ILocalizationProvider.h"

namespace zorna {

LocalizedTextField::LocalizedTextField(QQuickItem* parent)
    : QQuickText(parent) {
    setTextFormat(PlainText);
}

void LocalizedTextField::Localize(Localizable value) {
    if (m_localized == value) {
        return;
    }
    const bool isOtherKey = m_localized.Key != value.Key;
    m_localized = std::move(value);
    Refresh();
    if (isOtherKey) {
        emit TextKeyChanged();
    }
}

void LocalizedTextField::SetText(const std::string& text) {
    Localize(Localizable());
    setText(QString::fromStdString(text));
}

void LocalizedTextField::ClearText() { setText({}); }

void LocalizedTextField::Refresh() {
    const ILocalizationProvider* texts = ILocalizationProvider::FindCurrent();
    setText(
        m_localized.Key.empty() || texts == nullptr ? QString() : QString::fromStdString(texts->Localize(m_localized)));
}

}  // namespace zorna

#include "moc_LocalizedTextField.cpp"
