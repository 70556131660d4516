#pragma once

#include "core/streams/Subscription.h"

namespace zorna {

class InputField;

/// Some keyboards on the screen empty the field when the player closes them. The text comes back at the end of the
/// edit.
[[nodiscard]] Subscription KeepTextOnSoftKeyboardHide(InputField& inputField);

}  // namespace zorna
