import QtQuick
import Zorna.Images
import Zorna.Kit

// One technology to choose: its sign, and its level or amount, a lock, or the time until it is ready.
Pressable {
    id: tile

    property alias sprite: sign.name
    property alias level: level
    property alias time: time
    property bool chosen: false
    property bool locked: false
    // Under way, from 0 to 1; below 0 it is not.
    property real progress: -1
    readonly property bool running: progress >= 0

    implicitWidth: 64
    implicitHeight: 64

    Rectangle {
        anchors { fill: parent; margins: -3 }
        visible: tile.activeFocus
        radius: face.radius + 3
        color: "transparent"
        border { width: 2; color: Theme.chosen }
    }
    Rectangle {
        id: face
        anchors.fill: parent
        radius: Theme.controlRadius
        color: tile.chosen ? Theme.chosenFace : Qt.alpha(Theme.raised, tile.locked ? 0.35 : 1)
        border { width: tile.chosen ? 2 : 0; color: Theme.chosen }
        scale: tile.pressed ? 0.95 : 1
        Behavior on scale { NumberAnimation { duration: Theme.quick } }
    }
    Arc {
        anchors.centerIn: sign
        width: 38
        height: 38
        visible: tile.running
        value: tile.progress
        color: Theme.chosen
    }
    Sprite {
        id: sign
        anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: tile.running ? 12 : 9 }
        size: tile.running ? 20 : 28
        color: tile.locked ? Theme.off : tile.chosen ? Theme.heading : Theme.text
        opacity: tile.locked ? 0.6 : 1
    }
    Figure {
        id: level
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 4; bottomMargin: 7 }
        horizontalAlignment: Text.AlignHCenter
        visible: !tile.locked && !tile.running
        color: tile.chosen ? Theme.heading : Theme.text
        font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: 9
    }
    Figure {
        id: time
        anchors.fill: level
        horizontalAlignment: Text.AlignHCenter
        visible: tile.running
        color: Theme.chosen
        font { pixelSize: Theme.labelSize; weight: Font.DemiBold }
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: 8
    }
    Icon {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 8 }
        visible: tile.locked
        glyph: Glyphs.locked
        size: 11
        color: Theme.off
    }
}
