#pragma once

#include "messages/records/Recipients.h"

namespace zorna {

class Dropdown;

Recipients ChosenRecipients(const Dropdown& dropdown);
/// Called after the options have changed: whoever was chosen stays so if he is still among them.
void ChooseAgain(Dropdown& dropdown, const Recipients& chosen);

}  // namespace zorna
