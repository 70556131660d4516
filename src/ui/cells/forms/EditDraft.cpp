#include "ui/cells/forms/EditDraft.h"

#include "ui/inputs/amounts/AmountInput.h"
#include "ui/kit/buttons/ToggleButton.h"

namespace zorna {

Subscription EditDraft(ToggleButton& control, Draft<bool>& draft) {
    const auto show = [&control, &draft] { control.UpdateState(draft.Value().Value()); };
    return Subscription(JoinLinks({
        control.OnClickAsObservable().Connect({[&](Unit) { draft.Edit(control.IsGoingOn()); }}),
        draft.Value().Connect({[show](bool) { show(); }}),
        // Taken back while the knob was on its way.
        control.OnStateChange().Connect({[show](ToggleButtonState) { show(); }}),
    }));
}

Subscription EditDraft(AmountInput& control, Draft<std::int64_t>& draft) {
    return Subscription(JoinLinks({
        draft.Value().Connect({[&control](std::int64_t value) { control.SetValue(value); }}),
        control.OnValueChanged().Connect({[&draft](std::int64_t value) { draft.Edit(value); }}),
    }));
}

Subscription EditDraft(FormInput& control, Draft<std::string>& draft) {
    return Subscription(JoinLinks({
        draft.Value().Connect({[&control](const std::string& text) {
            if (control.GetValue() != text) {
                control.SetValue(text);
            }
        }}),
        control.Field()->OnValueChanged().Connect({[&draft](const QString& text) { draft.Edit(text.toStdString()); }}),
    }));
}

}  // namespace zorna
