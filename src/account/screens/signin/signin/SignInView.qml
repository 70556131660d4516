import QtQuick
import Zorna.Inputs
import Zorna.Kit
import Zorna.SignIn

SignInForm {
    email: email
    password: password
    submitButton: submit
    passwordForgottenButton: forgotten

    FormPage {
        headlineKey: "SignInPanel.Headline"
        explanationKey: "SignInPanel.Explanation"

        PlainInput {
            id: email
            width: parent.width
            labelKey: "SignInComponents.Email.Label"
            field.content: InputFieldBase.Email
            field.leadsOn: password.field.text === ""
        }
        PlainInput {
            id: password
            width: parent.width
            labelKey: "SignInComponents.Password.Label"
            field.content: InputFieldBase.Password
        }
        SubmitButton { id: submit; textKey: "SignInPanel.Submit" }
        TextButton {
            id: forgotten
            width: parent.width
            role: TextButton.Role.Quiet
            textKey: "SignInPanel.PasswordForgotten"
        }
    }
}
