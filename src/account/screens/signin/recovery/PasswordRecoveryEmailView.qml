import Zorna.Inputs
import Zorna.SignIn

PasswordRecoveryEmailForm {
    input: page.input
    submitButton: page.submitButton

    InputPage {
        id: page
        headlineKey: "PasswordRecoveryEmailComponent.Headline"
        explanationKey: "PasswordRecoveryEmailComponent.Explanation"
        labelKey: "SignInComponents.Email.Label"
        submitKey: "PasswordRecoveryEmailComponent.Submit"
        field.content: InputFieldBase.Email
    }
}
