import Zorna.Account
import Zorna.SignIn

PasswordChangeSuccessForm {
    submitButton: page.submitButton

    SuccessPage {
        id: page
        doneKey: "PasswordRecoverySuccessComponent.Headline"
        submitKey: "PasswordRecoverySuccessComponent.Submit"
    }
}
