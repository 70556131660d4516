import Zorna.Account
import Zorna.Inputs
import Zorna.SignIn

PasswordChangeNewPasswordForm {
    input: page.input
    submitButton: page.submitButton

    InputPage {
        id: page
        headlineKey: "PasswordRecoveryNewPasswordComponent.Headline"
        explanationKey: "SignUp.PasswordInfo"
        labelKey: "SignInComponents.Password.Label"
        submitKey: "PasswordRecoveryNewPasswordComponent.Submit"
        field.content: InputFieldBase.Password
    }
}
