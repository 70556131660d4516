#pragma once

#include <string_view>
#include <vector>

#include "core/values/PropertySetting.h"

namespace zorna {

class FormInput;

/// An input of a form and what the form asks of it.
struct MarkedInput {
    FormInput* Input;
    PropertySetting Setting;
};
using MarkedInputs = std::vector<MarkedInput>;

/// Judges and empties forms. A form names its inputs once, in the order in which they are judged:
/// `MarkedInputs Inputs() const { return {{m_email, FormField::kEmail}, {m_password, FormField::kPassword}}; }`
namespace InputExtensions {

/// The first input that does not fit shows why and ends the judging.
bool Validate(const MarkedInputs& inputs);
void ResetInputFields(const MarkedInputs& inputs);

template <class Panel>
bool Validate(const Panel& panel) {
    return Validate(panel.Inputs());
}
template <class Panel>
void ResetInputFields(const Panel& panel) {
    ResetInputFields(panel.Inputs());
}

}  // namespace InputExtensions

/// Whether a text is one mail address: "ravenna@example.org".
bool IsMailAddress(std::string_view text);
/// Whether a password is long and mixed enough for a new account.
bool IsStrongPassword(std::string_view text);

}  // namespace zorna
