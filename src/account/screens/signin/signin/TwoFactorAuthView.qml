import Zorna.Inputs
import Zorna.Kit
import Zorna.SignIn

TwoFactorAuthForm {
    input: page.input
    submitButton: page.submitButton
    disableButton: disable

    InputPage {
        id: page
        headlineKey: "TwoFactorAuthComponents.Headline"
        explanationKey: "TwoFactorAuthComponents.Explanation"
        submitKey: "SignInPanel.Submit"
        field.content: InputFieldBase.Code

        TextButton {
            id: disable
            width: parent.width
            role: TextButton.Role.Quiet
            textKey: "TwoFactorAuthComponents.Disable"
        }
    }
}
