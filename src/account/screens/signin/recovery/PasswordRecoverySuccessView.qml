import Zorna.SignIn

PasswordRecoverySuccessForm {
    submitButton: page.submitButton

    SuccessPage {
        id: page
        doneKey: "PasswordRecoverySuccessComponent.Headline"
        submitKey: "PasswordRecoverySuccessComponent.Submit"
    }
}
