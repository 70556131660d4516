import Zorna.Account
import Zorna.Inputs
import Zorna.SignIn

PasswordChangeCodeForm {
    input: page.input
    submitButton: page.submitButton

    InputPage {
        id: page
        headlineKey: "PasswordRecoveryCodeComponent.Headline"
        explanationKey: "PasswordRecoveryCodeComponent.Explanation"
        labelKey: "PasswordRecoveryCodeComponent.Code.Label"
        field.content: InputFieldBase.Code
    }
}
