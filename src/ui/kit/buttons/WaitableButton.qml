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

    readonly property var faceRoles: ({
        "CTA-dark-matter": TextButton.Role.Premium,
        "CTA-red": TextButton.Role.Destructive
    })

    implicitWidth: face.implicitWidth
    implicitHeight: face.implicitHeight
    label: face.caption
    job: textKey + face.role
    Accessible.name: text

    ButtonFace {
        id: face
        control: button
        role: button.faceRoles[button.face] ?? button.role
        off: button.face === "CTA-disabled" || (!button.interactable && !button.busy)
        waiting: button.busy
    }
}
