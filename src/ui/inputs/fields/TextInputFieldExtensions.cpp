#include "ui/inputs/fields/TextInputFieldExtensions.h"

#include "ui/inputs/fields/InputField.h"

namespace zorna {

Subscription KeepTextOnSoftKeyboardHide(InputField& inputField) {
    // The text as it was when the keyboard was closed, without what the player had deleted before.
    const auto kept = std::make_shared<QString>();
    return Subscription(JoinLinks({
        inputField.OnSoftKeyboardShown().Connect(
            {[&inputField, kept](bool isShown) { *kept = isShown ? QString() : inputField.Text(); }}),
        inputField.OnEndEdit().Connect({[&inputField, kept](const QString& text) {
            const QString before = std::exchange(*kept, {});
            if (text.isEmpty() && !before.isEmpty()) {
                inputField.SetText(before);
            }
        }}),
    }));
}

}  // namespace zorna
