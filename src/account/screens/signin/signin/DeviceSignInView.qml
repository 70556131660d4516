import QtQuick
import Zorna.Inputs
import Zorna.Kit
import Zorna.SignIn

DeviceSignInForm {
    deviceIdField: device
    submitButton: submit
    resetButton: reset

    FormPage {
        headlineKey: "DeviceSignIn.Headline"
        explanationKey: "DeviceSignIn.DebugWarning"

        PlainInput { id: device; width: parent.width; labelKey: "DeviceSignIn.DeviceId" }
        TextButton {
            id: submit
            width: parent.width
            role: TextButton.Role.Main
            textKey: "SignInPanel.Submit"
            waiting: !interactable
        }
        TextButton { id: reset; width: parent.width; textKey: "DeviceSignIn.Reset" }
    }
}
