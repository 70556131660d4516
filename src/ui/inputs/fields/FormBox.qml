import QtQuick
import Zorna.Inputs
import Zorna.Kit
import Zorna.Motion

// The box of an input, and below it the error in its text.
Item {
    readonly property alias field: box
    readonly property alias error: message
    readonly property alias shake: shake
    property alias labelKey: box.labelKey
    property alias placeholder: box.placeholder

    implicitWidth: box.implicitWidth
    implicitHeight: box.implicitHeight + (message.visible ? Theme.tiny + message.height : 0)
                    + (more.visible ? Theme.tiny + more.height : 0)

    InputField {
        id: box
        width: parent.width
        refused: message.visible
        refusal: message.visible ? message.text : ""
        trailing: Loader {
            active: box.secret
            sourceComponent: ShowHidePassword { input: box }
        }
        transform: Translate { x: shake.offset.x; y: shake.offset.y }
    }
    CameraShake { id: shake }
    Label {
        id: message
        anchors { left: parent.left; right: parent.right; top: box.bottom }
        anchors { leftMargin: Theme.large; rightMargin: Theme.large; topMargin: Theme.tiny }
        visible: false
        color: Theme.hostileText
        font.pixelSize: Theme.detailSize
        Accessible.role: Accessible.AlertMessage
        Accessible.name: text
    }
    Label {
        id: more
        anchors { left: message.left; right: message.right; top: message.visible ? message.bottom : box.bottom }
        anchors.topMargin: Theme.tiny
        visible: box.hasMore
        textKey: "Generic.TextGoesOn"
        color: Theme.label
        font.pixelSize: Theme.detailSize
        lineHeight: 1.1
    }
}
