import QtQuick
import Zorna.Inputs

InputFieldScriptBase {
    property alias field: look.field
    property alias labelKey: look.labelKey
    property alias placeholder: look.placeholder

    implicitWidth: look.implicitWidth
    implicitHeight: look.implicitHeight
    inputField: look.field
    cameraShake: look.shake
    errorPanel: look.error
    errorLabel: look.error

    FormBox { id: look; width: parent.width }
}
