import QtQuick
import Zorna.Cells
import Zorna.Kit

// A technology among others of the book: its sign and its name.
Pressable {
    id: tile

    property alias sprite: item.sprite
    property alias name: item.value

    implicitHeight: Math.max(92, item.implicitHeight)
    Accessible.name: name

    Rectangle {
        anchors.fill: parent
        radius: Theme.controlRadius
        color: tile.pressed || tile.hovered ? Theme.chosenFace : Theme.raised
        scale: tile.pressed ? 0.97 : 1
        Behavior on scale { NumberAnimation { duration: Theme.quick } }
    }
    ItemSimple { id: item; anchors.fill: parent; label.Accessible.ignored: true }
    FocusRing {}
}
