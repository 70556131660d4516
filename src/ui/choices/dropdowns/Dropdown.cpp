#include "ui/choices/dropdowns/Dropdown.h"

namespace zorna {

void Dropdown::Select(int index) {
    if (OptionsCount() == 0) {
        return;
    }
    if (Field()->IsMultiSelect()) {
        SetAsBitFieldValue(index);
        return;
    }
    Field()->ShowCaption(index);
    Field()->SetValue(index);
}

Observable<Dropdown::Selection> Dropdown::OnSelectionChanged() const {
    return Field()->OnValueChanged().Map([this](std::int64_t value) { return Selection{value, Text(value)}; });
}

}  // namespace zorna

#include "moc_Dropdown.cpp"
