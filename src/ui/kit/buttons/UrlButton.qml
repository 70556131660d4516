import QtQuick
import Zorna.Kit

// A text that leads out of the app.
UrlButtonBase {
    id: button

    property alias textKey: caption.textKey
    property alias text: caption.text

    implicitWidth: caption.implicitWidth
    implicitHeight: caption.implicitHeight
    Accessible.role: Accessible.Link
    Accessible.name: caption.text

    Label {
        id: caption
        anchors.fill: parent
        color: button.interactable ? Theme.chosen : Theme.off
        opacity: button.pressed ? 0.7 : 1
        font.underline: button.hovered || button.activeFocus
    }
}
