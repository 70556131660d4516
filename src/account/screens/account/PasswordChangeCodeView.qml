import QtQuick
import Zorna.Account
import Zorna.Inputs
import Zorna.Kit
import Zorna.SignIn

PasswordChangeCodeForm {
    input: code
    submitButton: submit

    FormPage {
        headlineKey: "PasswordRecoveryCodeComponent.Headline"
        explanationKey: "PasswordRecoveryCodeComponent.Explanation"

        PlainInput {
            id: code
            width: parent.width
            labelKey: "PasswordRecoveryCodeComponent.Code.Label"
            field.content: InputFieldBase.Code
        }
        TextButton {
            id: submit
            width: parent.width
            role: TextButton.Role.Main
            textKey: "Generic.Continue"
            waiting: !interactable
        }
    }
}
