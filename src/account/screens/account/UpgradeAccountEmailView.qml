import QtQuick
import Zorna.Account
import Zorna.Inputs
import Zorna.Kit
import Zorna.SignIn

UpgradeAccountEmailForm {
    input: email
    submitButton: submit

    FormPage {
        headlineKey: "UpgradeAccountEmail.Headline"
        explanationKey: "UpgradeAccountEmail.Explanation"

        PlainInput {
            id: email
            width: parent.width
            labelKey: "UpgradeAccountEmail.Email"
            field.content: InputFieldBase.Email
        }
        SubmitButton { id: submit }
    }
}
