import QtQuick
import Zorna.Inputs
import Zorna.Kit
import Zorna.SignIn

DisableTwoFactorAuthForm {
    input: code
    submitButton: submit
    backToSignInButton: back
    supportButton: support

    FormPage {
        headlineKey: "DisableTwoFactorAuthComponents.Headline"
        explanationKey: "DisableTwoFactorAuthComponents.Explanation"

        PlainInput { id: code; width: parent.width; field.content: InputFieldBase.Code }
        TextButton {
            id: submit
            width: parent.width
            role: TextButton.Role.Destructive
            textKey: "DisableTwoFactorAuthComponents.Submit"
        }
        TextButton {
            id: back
            width: parent.width
            textKey: "PasswordRecoveryCodeComponent.BackToSignIn"
        }
        TextButton {
            id: support
            width: parent.width
            role: TextButton.Role.Quiet
            textKey: "Support.Contact"
        }
    }
}
