import QtQuick
import Zorna.Inputs
import Zorna.Kit
import Zorna.SignIn

PasswordRecoveryEmailForm {
    input: email
    submitButton: submit

    FormPage {
        headlineKey: "PasswordRecoveryEmailComponent.Headline"
        explanationKey: "PasswordRecoveryEmailComponent.Explanation"

        PlainInput {
            id: email
            width: parent.width
            labelKey: "SignInComponents.Email.Label"
            field.content: InputFieldBase.Email
        }
        SubmitButton { id: submit; textKey: "PasswordRecoveryEmailComponent.Submit" }
    }
}
