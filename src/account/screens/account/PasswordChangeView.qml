import QtQuick
import Zorna.Account
import Zorna.Inputs
import Zorna.Kit
import Zorna.Motion
import Zorna.SignIn

PasswordChangeForm {
    submitButton: submit
    error: error
    shake: shake

    CameraShake { id: shake }

    FormPage {
        headlineKey: "PasswordChange.Headline"
        explanationKey: "PasswordChange.Explanation"

        Label {
            id: error
            width: parent.width
            visible: text
            color: Theme.hostileText
            transform: Translate { x: shake.offset.x; y: shake.offset.y }
        }
        SubmitButton { id: submit; textKey: "PasswordRecoveryEmailComponent.Submit" }
    }
}
