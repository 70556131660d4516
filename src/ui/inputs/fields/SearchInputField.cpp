#include "ui/inputs/fields/SearchInputField.h"

#include <QGuiApplication>
#include <QInputMethod>

#include "ui/kit/texts/ToText.h"

namespace zorna {

const ReactiveProperty<std::string>& SearchInputField::Search() {
    if (m_changes.IsDisposed()) {
        m_changes = m_input->OnValueChanged().Subscribe([this](const QString& text) { m_search = text.toStdString(); });
    }
    return m_search;
}

void SearchInputField::Clear() {
    // The editor does not empty what is still being composed.
    QGuiApplication::inputMethod()->commit();
    m_input->SetText({});
}

void SearchInputField::OnEnabled() {
    m_input->OnValueChanged().Subscribe([this](const QString&) { emit ButtonTextChanged(); }).WhileEnabled(this);
    m_button->OnClickAsObservable()
        .Subscribe([this](Unit) { m_input->Text().isEmpty() ? Select() : Clear(); })
        .WhileEnabled(this);
    emit ButtonTextChanged();
}

QString SearchInputField::ButtonText() const {
    const bool isEmpty = m_input == nullptr || m_input->Text().isEmpty();
    return ToText(isEmpty ? SearchIcon : ClearIcon);
}

}  // namespace zorna

#include "moc_SearchInputField.cpp"
