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
        SubmitButton { id: submit }
    }
}
