import QtQuick
import Zorna.Account
import Zorna.Inputs
import Zorna.Kit
import Zorna.SignIn

PasswordChangeNewPasswordForm {
    input: password
    submitButton: submit

    FormPage {
        headlineKey: "PasswordRecoveryNewPasswordComponent.Headline"
        explanationKey: "SignUp.PasswordInfo"

        PlainInput {
            id: password
            width: parent.width
            labelKey: "SignInComponents.Password.Label"
            field.content: InputFieldBase.Password
        }
        SubmitButton { id: submit; textKey: "PasswordRecoveryNewPasswordComponent.Submit" }
    }
}
