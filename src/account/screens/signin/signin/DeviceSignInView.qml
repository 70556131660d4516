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
        SubmitButton { id: submit; textKey: "SignInPanel.Submit" }
        TextButton { id: reset; width: parent.width; textKey: "DeviceSignIn.Reset" }
    }
}
