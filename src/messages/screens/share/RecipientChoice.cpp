#include "messages/screens/share/RecipientChoice.h"

#include <algorithm>

#include "ui/choices/dropdowns/Dropdown.h"

namespace zorna {

Recipients ChosenRecipients(const Dropdown& dropdown) {
    Recipients recipients;
    for (const DropdownOption& option : dropdown.SelectedOptions()) {
        recipients.push_back(*option.GetData<Recipient>());
    }
    return recipients;
}

void ChooseAgain(Dropdown& dropdown, const Recipients& chosen) {
    std::vector<int> again;
    for (int i = 0; i < dropdown.OptionsCount(); ++i) {
        if (std::ranges::find(chosen, *dropdown.GetAdditionalData<Recipient>(i)) != chosen.end()) {
            again.push_back(i);
        }
    }
    dropdown.Field()->SetChosen(again);
}

}  // namespace zorna
