import QtQuick
import Zorna.Account
import Zorna.Inputs
import Zorna.Kit
import Zorna.SignIn

UpgradeAccountTwoFactorAuthForm {
    input: code
    submitButton: submit

    FormPage {
        headlineKey: "TwoFactorAuthComponents.Headline"
        explanationKey: "TwoFactorAuthComponents.Explanation"

        PlainInput { id: code; width: parent.width; field.content: InputFieldBase.Code }
        SubmitButton { id: submit }
    }
}
