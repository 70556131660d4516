#include "ui/inputs/fields/SearchInputField.h"

#include "ui/kit/texts/ToText.h"

namespace zorna {

const ReactiveProperty<std::string>& SearchInputField::Search() {
    if (m_changes.IsDisposed()) {
        m_changes = m_input->OnValueChanged().Subscribe([this](const QString& text) { m_search = text.toStdString(); });
    }
    return m_search;
}

void SearchInputField::OnEnabled() {
    m_input->OnValueChanged().Subscribe([this](const QString&) { emit ButtonTextChanged(); }).WhileEnabled(this);
    m_button->OnClickAsObservable().Subscribe([this](Unit) { Click(); }).WhileEnabled(this);
    emit ButtonTextChanged();
}

QString SearchInputField::ButtonText() const {
    const bool isEmpty = m_input == nullptr || m_input->Text().isEmpty();
    const std::string_view icon = isEmpty && !m_alwaysShowCloseIcon ? SearchIcon : ClearIcon;
    return ToText(icon);
}

void SearchInputField::Click() {
    const std::string text = m_input->Text().toStdString();
    if (text.empty()) {
        m_onSearchClicked.OnNext(text);
    } else {
        Clear();
    }
}

}  // namespace zorna

#include "moc_SearchInputField.cpp"
