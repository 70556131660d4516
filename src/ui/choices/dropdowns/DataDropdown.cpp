#include "ui/choices/dropdowns/DataDropdown.h"

namespace zorna {

void DataDropdown::SetField(LocalizedDropdown* dropdown) {
    BaseDropdown::SetField(dropdown);
    dropdown->OnValueChanged().Subscribe([this](std::int64_t value) { Follow(value); }).AddTo(m_lifetime);
    dropdown->OnPicked().Subscribe([this](std::int64_t value) { Follow(value); }).AddTo(m_lifetime);
}

void DataDropdown::Follow(std::int64_t value) {
    const bool isThere = value >= 0 && value < OptionsCount();
    ActiveItem = isThere ? std::optional(Item{static_cast<int>(value), Text(value)}) : std::nullopt;
}

void DataDropdown::Select(int index) {
    if (OptionsCount() == 0 || (index == DropdownSelection::Placeholder && !Field()->HasPlaceholder())) {
        return;
    }
    if (Field()->IsMultiSelect()) {
        SetAsBitFieldValue(index);
        return;
    }
    Field()->ShowCaption(index);
    if (index == Field()->Value()) {
        Follow(index);
    } else {
        Field()->SetValue(index);
    }
}

void DataDropdown::SelectByText(const std::string& textToSelect) {
    const auto found = std::ranges::find(GetOptionData(), textToSelect, &DropdownOption::Text);
    if (found != GetOptionData().end()) {
        Select(static_cast<int>(found - GetOptionData().begin()));
    }
}

void DataDropdown::Clear() {
    BaseDropdown::Clear();
    ActiveItem = std::nullopt;
}

Observable<DataDropdown::ItemCreatedData> DataDropdown::OnItemCreated() const {
    return Field()->OnItemCreated().Map([this](const LocalizedDropdown::ItemCreatedData& created) {
        const int option = created.Index - 1 - (Field()->IsMultiSelect() ? MultiSelectDefaultItemsAmount : 0);
        return ItemCreatedData{created.Item, option >= 0 ? GetItem(option).Data : std::any()};
    });
}

}  // namespace zorna

#include "moc_DataDropdown.cpp"
