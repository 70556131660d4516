import Zorna.Account
import Zorna.SignIn

UpgradeAccountSuccessForm {
    submitButton: page.submitButton

    SuccessPage {
        id: page
        doneKey: "UpgradeAccountSuccess.Headline"
    }
}
