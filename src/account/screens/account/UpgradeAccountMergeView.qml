import QtQuick
import Zorna.Account
import Zorna.Inputs
import Zorna.Kit
import Zorna.SignIn

UpgradeAccountMergeForm {
    input: password
    submitButton: submit
    slogan: slogan

    FormPage {
        headlineKey: "UpgradeAccountMerge.Headline"

        Label { id: slogan; width: parent.width; color: Theme.label }
        PlainInput {
            id: password
            width: parent.width
            labelKey: "SignInComponents.Password.Label"
            field.content: InputFieldBase.Password
        }
        SubmitButton { id: submit }
    }
}
