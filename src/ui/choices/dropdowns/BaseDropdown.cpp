#include "ui/choices/dropdowns/BaseDropdown.h"

#include "core/localization/WordTables.h"

namespace zorna {

void BaseDropdown::Add(const std::string& text, const std::string& image, std::any additionalData) {
    m_dropdown->AddOption({.Text = text, .Image = image, .Data = std::move(additionalData)});
}

void BaseDropdown::AddKey(
    const std::string& key, const TextParameters& replacers, const std::string& image, std::any additionalData) {
    Add(WordTables::Text(key, replacers), image, std::move(additionalData));
}

void BaseDropdown::AddKey(const Localizable& localizable, const std::string& image, std::any additionalData) {
    AddKey(localizable.Key, localizable.Parameters, image, std::move(additionalData));
}

void BaseDropdown::StoreAdditionalData(std::any additionalData) {
    if (additionalData.has_value()) {
        m_dropdown->StoreData(std::move(additionalData));
    }
}

std::vector<DropdownOption> BaseDropdown::SelectedOptions() const {
    std::vector<DropdownOption> selected;
    for (const int index : m_dropdown->Chosen()) {
        selected.push_back(GetItem(index));
    }
    return selected;
}

std::string BaseDropdown::Text(std::int64_t index) const {
    const bool isOne = !m_dropdown->IsMultiSelect() && index >= 0 && index < OptionsCount();
    return isOne ? GetItem(static_cast<int>(index)).Text : "";
}

}  // namespace zorna

#include "moc_BaseDropdown.cpp"
