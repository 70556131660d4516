import Zorna.Inputs
import Zorna.Kit
import Zorna.SignIn

PasswordRecoveryCodeForm {
    input: page.input
    submitButton: page.submitButton
    resendButton: resend
    backToSignInButton: back

    InputPage {
        id: page
        headlineKey: "PasswordRecoveryCodeComponent.Headline"
        explanationKey: "PasswordRecoveryCodeComponent.Explanation"
        labelKey: "PasswordRecoveryCode.Label"
        field.content: InputFieldBase.Code

        // No other mail can be asked for while a code is being checked: each mail makes the code of the one before
        // worthless.
        TextButton {
            id: resend
            width: parent.width
            enabled: page.submitButton.interactable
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
