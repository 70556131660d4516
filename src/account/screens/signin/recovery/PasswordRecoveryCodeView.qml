import QtQuick
import Zorna.Inputs
import Zorna.Kit
import Zorna.SignIn

PasswordRecoveryCodeForm {
    input: code
    submitButton: submit
    resendButton: resend
    backToSignInButton: back

    FormPage {
        headlineKey: "PasswordRecoveryCodeComponent.Headline"
        explanationKey: "PasswordRecoveryCodeComponent.Explanation"

        PlainInput {
            id: code
            width: parent.width
            labelKey: "PasswordRecoveryCode.Label"
            field.content: InputFieldBase.Code
        }
        SubmitButton { id: submit }
        // Each mail makes the code of the one before worthless.
        TextButton {
            id: resend
            width: parent.width
            enabled: submit.interactable
            textKey: "PasswordRecoveryCodeComponent.Resend"
        }
        TextButton {
            id: back
            width: parent.width
            role: TextButton.Role.Quiet
            textKey: "PasswordRecoveryCodeComponent.BackToSignIn"
        }
    }
}
