import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit

// A defence that missiles can hit first.
Pressable {
    id: target

    property unitFace defence
    property bool chosen: false

    implicitHeight: name.height + Theme.large
    Accessible.role: Accessible.CheckBox
    Accessible.checked: chosen
    Accessible.name: name.text

    PressableFace {
        color: target.chosen ? Theme.chosenFace : target.pressed || target.hovered ? Theme.raised : Theme.surface
        edge: target.chosen ? Theme.chosen : Theme.hairline
    }
    Sprite {
        id: sign
        x: Theme.small
        anchors.verticalCenter: parent.verticalCenter
        name: target.defence.sprite
        size: 24
        color: target.chosen ? Theme.heading : Theme.label
    }
    Label {
        id: name
        anchors { left: sign.right; right: parent.right; margins: Theme.small; verticalCenter: parent.verticalCenter }
        text: target.defence.name
        textFormat: Text.PlainText
        color: target.chosen ? Theme.heading : Theme.text
        font.pixelSize: Theme.detailSize
        lineHeight: 1.1
        Accessible.ignored: true
    }
}
