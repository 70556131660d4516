#include "ui/cells/forms/EditDraft.h"

#include "ui/inputs/amounts/AmountInput.h"
#include "ui/kit/buttons/ToggleButton.h"

namespace zorna {

namespace {

/// Lets a switch show `value`, and tells `set` of each press.
template <class T, class F>
Subscription Edit(ToggleButton& control, const ReactiveProperty<T>& value, F set) {
    const auto show = [&control, &value] { control.UpdateState(value.Value() != T()); };
    // Where motion is off, the knob has arrived before the press is told.
    const auto isMoving = std::make_shared<bool>(false);
    return Subscription(JoinLinks({
        control.OnClickAsObservable().Connect({[&control, set, isMoving](Unit) {
            *isMoving = control.CurrentState() == ToggleButtonState::Updating;
            set(control.IsGoingOn());
        }}),
        value.Connect({[show](T) { show(); }}),
        // The change was taken back while the knob was on its way.
        control.OnStateChange().Connect({[show, isMoving](ToggleButtonState) {
            if (std::exchange(*isMoving, false)) {
                show();
            }
        }}),
    }));
}

}  // namespace

Subscription EditDraft(ToggleButton& control, Draft<bool>& draft) {
    return Edit(control, draft.Value(), [&draft](bool isOn) { draft.Edit(isOn); });
}

Subscription EditDraft(ToggleButton& control, Draft<std::int64_t>& draft) {
    return Edit(control, draft.Value(), [&draft](bool isOn) { draft.Edit(isOn); });
}

Subscription EditFlag(ToggleButton& control, ReactiveProperty<bool>& flag) {
    return Edit(control, flag, [&flag](bool isOn) { flag = isOn; });
}

Subscription EditDraft(AmountInput& control, Draft<std::int64_t>& draft) {
    return Subscription(JoinLinks({
        draft.Value().Connect({[&control](std::int64_t value) { control.SetValue(value); }}),
        control.OnValueChanged().Connect({[&draft](std::int64_t value) { draft.Edit(value); }}),
    }));
}

Subscription EditDraft(FormInput& control, Draft<std::string>& draft) {
    // What an editor makes of a text, such as its own line ends, is no change of the player's.
    const auto isShowing = std::make_shared<bool>(false);
    return Subscription(JoinLinks({
        draft.Value().Connect({[&control, isShowing](const std::string& text) {
            if (control.GetValue() != text) {
                *isShowing = true;
                control.SetValue(text);
                *isShowing = false;
            }
        }}),
        control.Field()->OnValueChanged().Connect({[&draft, isShowing](const QString& text) {
            if (!*isShowing) {
                draft.Edit(text.toStdString());
            }
        }}),
    }));
}

}  // namespace zorna
