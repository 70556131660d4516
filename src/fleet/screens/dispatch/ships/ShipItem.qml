import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Inputs
import Zorna.Kit

// A ship as a tile, for players who know its sign: a tap takes all or none, a tap on the number edits it.
AmountRowBase {
    id: tile

    readonly property bool isChosen: share > 0

    implicitWidth: 84
    implicitHeight: sign.height + pill.height + there.height + 2 * Theme.medium
    itemButton: button
    input: pill

    Pressable {
        id: button
        anchors.fill: parent
        Accessible.name: tile.unit.name + " " + tile.detail

        Rectangle {
            anchors.fill: parent
            radius: Theme.controlRadius
            color: tile.isChosen ? Theme.plainFace : Qt.alpha(Theme.hairline, 0.3)
            scale: button.pressed ? 0.96 : 1
            Behavior on scale { NumberAnimation { duration: Theme.quick } }
        }
        FocusRing {}
    }
    Sprite {
        id: sign
        anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: Theme.medium }
        name: tile.unit.sprite
        size: 34
        color: tile.isChosen ? Theme.chosen : Theme.label
    }
    // A finger beside the number is only for that, not for the tile as well.
    MouseArea { anchors.fill: pill }
    AmountInput {
        id: pill
        anchors { left: parent.left; right: parent.right; top: sign.bottom }
        height: Math.round(28 * Theme.textScale)
        spokenName: tile.unit.name
        canBeNegative: false
        canBeZero: true
        canBeEmpty: false
        centered: true
        editor.color: tile.isChosen ? Theme.heading : Theme.label
        face.color: "transparent"
        face.border.width: editor.activeFocus ? 2 : 0
    }
    Figure {
        id: there
        anchors { left: parent.left; right: parent.right; top: pill.bottom; margins: Theme.tiny; topMargin: 0 }
        horizontalAlignment: Text.AlignHCenter
        text: tile.detail
        color: Theme.label
        font.pixelSize: Theme.detailSize
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: 9
        Accessible.ignored: true
    }
    Rectangle {
        anchors { left: parent.left; bottom: parent.bottom; leftMargin: Theme.medium; bottomMargin: 3 }
        width: (parent.width - 2 * Theme.medium) * Math.min(1, tile.share)
        height: 3
        radius: 1.5
        color: Theme.chosen
    }
}
