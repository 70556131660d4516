import Zorna.Account
import Zorna.Inputs
import Zorna.SignIn

UpgradeAccountTwoFactorAuthForm {
    input: page.input
    submitButton: page.submitButton

    InputPage {
        id: page
        headlineKey: "TwoFactorAuthComponents.Headline"
        explanationKey: "TwoFactorAuthComponents.Explanation"
        field.content: InputFieldBase.Code
    }
}
