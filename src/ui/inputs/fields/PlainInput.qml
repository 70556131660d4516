import QtQuick
import Zorna.Inputs

// `PlainInput { labelKey: "SignIn.Email"; field.content: InputFieldBase.Email }`
PlainInputBase {
    property alias field: look.field
    property alias labelKey: look.labelKey
    property alias placeholder: look.placeholder
    property bool errorsAsToasts: false

    implicitWidth: look.implicitWidth
    implicitHeight: look.implicitHeight
    inputField: look.field
    localizedPlaceholder: look.placeholder
    cameraShake: look.shake
    errorLabel: errorsAsToasts ? null : look.error

    FormBox { id: look; width: parent.width }
}
