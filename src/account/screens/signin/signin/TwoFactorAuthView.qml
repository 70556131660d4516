import QtQuick
import Zorna.Inputs
import Zorna.Kit
import Zorna.SignIn

TwoFactorAuthForm {
    code: code
    submitButton: submit
    disableButton: disable

    FormPage {
        headlineKey: "TwoFactorAuthComponents.Headline"
        explanationKey: "TwoFactorAuthComponents.Explanation"

        PlainInput { id: code; width: parent.width; field.content: InputFieldBase.Code }
        SubmitButton { id: submit; textKey: "SignInPanel.Submit" }
        TextButton {
            id: disable
            width: parent.width
            role: TextButton.Role.Quiet
            textKey: "TwoFactorAuthComponents.Disable"
        }
    }
}
