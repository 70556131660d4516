#pragma once

#include "core/streams/Draft.h"
#include "ui/choices/dropdowns/DataDropdown.h"

namespace zorna {

class AmountInput;
class FormInput;
class ToggleButton;

// A control shows a draft, and the player changes it there. Whoever holds the subscription keeps the two together:
// `EditDraft(*m_outlawSwitch, m_warnsOutlaws).WhileEnabled(this);`

/// The draft knows of a press before the knob has moved, so a player who leaves at once loses nothing.
[[nodiscard]] Subscription EditDraft(ToggleButton& control, Draft<bool>& draft);
/// Here 1 stands for on and 0 for off.
[[nodiscard]] Subscription EditDraft(ToggleButton& control, Draft<std::int64_t>& draft);
/// For settings that hold at once.
[[nodiscard]] Subscription EditFlag(ToggleButton& control, ReactiveProperty<bool>& flag);
[[nodiscard]] Subscription EditDraft(AmountInput& control, Draft<std::int64_t>& draft);
[[nodiscard]] Subscription EditDraft(FormInput& control, Draft<std::string>& draft);

/// Each option keeps its value: `AddKey("General.Male", {}, {}, GenderType::Male)`. A value that none of them keeps
/// leaves the choice as it is.
template <class T>
[[nodiscard]] Subscription EditDraft(DataDropdown& control, Draft<T>& draft) {
    const Link shown = draft.Value().Connect({[&control](const T& value) {
        for (int index = 0; index < control.OptionsCount(); ++index) {
            const T* data = control.GetAdditionalData<T>(index);
            if (data != nullptr && *data == value) {
                control.Field()->SetValueWithoutNotify(index);
                return;
            }
        }
    }});
    return Subscription(JoinLinks({shown, control.Field()->OnPicked().Connect({[&](const std::int64_t& index) {
                                       if (const T* data = control.GetAdditionalData<T>(index)) {
                                           draft.Edit(T(*data));
                                       }
                                   }})}));
}

}  // namespace zorna
