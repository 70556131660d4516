import Zorna.Account
import Zorna.Inputs
import Zorna.SignIn

UpgradeAccountEmailForm {
    input: page.input
    submitButton: page.submitButton

    InputPage {
        id: page
        headlineKey: "UpgradeAccountEmail.Headline"
        explanationKey: "UpgradeAccountEmail.Explanation"
        labelKey: "UpgradeAccountEmail.Email"
        field.content: InputFieldBase.Email
    }
}
