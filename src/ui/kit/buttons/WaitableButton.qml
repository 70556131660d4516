import QtQuick
import Zorna.Kit

// The button of a screen's main action. It waits visibly while the server works.
WaitableButtonBase {
    id: button

    property int role: TextButton.Role.Main
    property alias textKey: face.textKey
    property alias parameters: face.parameters
    property alias text: face.text
    property alias glowing: face.glowing

    implicitWidth: face.implicitWidth
    implicitHeight: face.implicitHeight
    label: face.caption
    job: textKey + face.role
    Accessible.name: text

    ButtonFace {
        id: face
        control: button
        role: button.role
    }
}
