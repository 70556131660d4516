#include "ui/navigation/modals/SelectionModal.h"

#include <algorithm>

namespace zorna {

void SelectionModal::OnCreated() {
    m_confirmButton->OnClickAsObservable().Subscribe([this](Unit) { OnConfirmButtonClick(); }).AddTo(Lasting());
}

SelectionModal& SelectionModal::SetHeader(const std::string& text) {
    Frame()->SetHeaderText(text);
    return *this;
}

SelectionModal& SelectionModal::SetConfirmButtonText(const std::string& text) {
    m_confirmButton->LocalizedText()->SetText(text);
    return *this;
}

SelectionModal& SelectionModal::SetOptions(std::vector<SelectionValue> options) {
    m_options = std::move(options);
    emit OptionsChanged();
    emit SelectedChanged();
    return *this;
}

SelectionModal& SelectionModal::SetSelectedValue(SelectionValue value) {
    m_selectedOption = std::move(value);
    emit SelectedChanged();
    return *this;
}

SelectionModal& SelectionModal::SetConfirmAction(ConfirmAction action) {
    m_onConfirmClick = std::move(action);
    return *this;
}

void SelectionModal::OnOptionClick(int option) { SetSelectedValue(m_options.at(std::size_t(option))); }

void SelectionModal::OnConfirmButtonClick() {
    const auto chosen = std::ranges::find(m_options, m_selectedOption);
    if (chosen != m_options.end() && m_onConfirmClick) {
        m_onConfirmClick(*chosen);
    }
    Close();
}

QStringList SelectionModal::OptionTexts() const {
    QStringList texts;
    for (const SelectionValue& option : m_options) {
        texts.append(QString::fromStdString(option.Text()));
    }
    return texts;
}

QList<bool> SelectionModal::Selected() const {
    QList<bool> selected;
    for (const SelectionValue& option : m_options) {
        selected.append(option == m_selectedOption);
    }
    return selected;
}

}  // namespace zorna

#include "moc_SelectionModal.cpp"
