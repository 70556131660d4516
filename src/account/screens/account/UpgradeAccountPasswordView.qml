import QtQuick
import Zorna.Account
import Zorna.Inputs
import Zorna.Kit
import Zorna.SignIn

UpgradeAccountPasswordForm {
    input: password
    submitButton: submit
    slogan: slogan

    FormPage {
        headlineKey: "PasswordRecoveryNewPasswordComponent.Headline"

        Label { id: slogan; width: parent.width; color: Theme.label }
        PlainInput {
            id: password
            width: parent.width
            labelKey: "SignInComponents.Password.Label"
            field.content: InputFieldBase.Password
        }
        Label {
            width: parent.width
            textKey: "SignUp.PasswordInfo"
            color: Theme.label
            font.pixelSize: Theme.detailSize
        }
        SubmitButton { id: submit }
    }
}
