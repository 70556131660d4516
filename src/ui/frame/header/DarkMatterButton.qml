import QtQuick
import Zorna.Frame
import Zorna.Images
import Zorna.Kit

DarkMatterButtonBase {
    id: button

    implicitWidth: Math.max(Theme.touch, row.width + 2 * Theme.small)
    implicitHeight: Theme.touch
    amount: amount
    Accessible.name: amount.text

    Rectangle {
        anchors { fill: parent; topMargin: Theme.small; bottomMargin: Theme.small }
        radius: height / 2
        color: button.pressed ? Theme.raised : Theme.surface
        border { width: 1; color: Theme.hairline }
        FocusRing { visible: button.activeFocus; radius: height / 2 }
    }
    Row {
        id: row
        anchors.centerIn: parent
        spacing: Theme.tiny
        Sprite { name: "darkmatter"; size: 18; anchors.verticalCenter: parent.verticalCenter }
        Label {
            id: amount
            anchors.verticalCenter: parent.verticalCenter
            color: Theme.heading
            font { family: Theme.figuresFamily; pixelSize: Theme.detailSize; bold: true }
        }
    }
}
