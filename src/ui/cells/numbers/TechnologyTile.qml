import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit

// One technology to choose: its sign, and its level or amount, a lock, or the time until the next one is ready.
Pressable {
    id: tile

    property technologyFace technology
    // What is being built of the technology.
    property buildFace build
    property alias otherShipyard: other.shipyard
    property bool chosen: false
    property bool waiting: false
    readonly property bool running: build.progress >= 0
    readonly property color ink: technology.locked ? (chosen ? Theme.label : Theme.off)
        : chosen ? Theme.heading : Theme.text

    implicitWidth: 64
    implicitHeight: Math.max(64, 45 + level.implicitHeight)
    nameKey: technology.locked ? "Reason.CannotBuild" : otherShipyard > 0 ? "BottomPanel.Shipyard" : ""
    Accessible.name: [technology.name, running ? build.time : technology.level
        + technology.bonus.replace(/<[^>]*>/g, ""), name, otherShipyard || ""].filter(Boolean).join(" ")
    Accessible.checkable: true
    Accessible.checked: chosen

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
        color: tile.chosen ? Theme.chosenFace : Qt.alpha(Theme.raised, tile.technology.locked ? 0.35 : 1)
        border { width: tile.chosen ? 2 : 0; color: Theme.chosen }
        scale: tile.pressed ? 0.95 : 1
        Behavior on scale { NumberAnimation { duration: Theme.quick } }
    }
    Arc {
        anchors.centerIn: sign
        width: 36
        height: 36
        visible: tile.running && !tile.waiting
        value: Math.max(0, tile.build.progress)
        color: Theme[tile.build.tone]
    }
    Loader {
        anchors.centerIn: sign
        active: tile.waiting
        sourceComponent: BusyDots { width: 36; height: 36; color: Theme.chosen }
    }
    Sprite {
        id: sign
        anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.top; verticalCenterOffset: 23 }
        name: tile.technology.sprite
        size: tile.running || tile.waiting ? 20 : 28
        color: tile.ink
        opacity: tile.technology.locked ? 0.6 : 1
    }
    Figure {
        id: level
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 4; bottomMargin: 6 }
        horizontalAlignment: Text.AlignHCenter
        visible: tile.running || !tile.technology.locked || !["", "0"].includes(tile.technology.level)
        markup: tile.running ? tile.build.time : tile.technology.level
            + (tile.technology.bonus ? " " + tile.technology.bonus : "")
        color: tile.running ? Theme[tile.build.tone] : tile.ink
        font { pixelSize: tile.running ? Theme.labelSize : Theme.detailSize; weight: Font.DemiBold }
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: 8
        Accessible.ignored: true
    }
    Icon {
        anchors.centerIn: level
        visible: !level.visible
        glyph: Glyphs.locked
        size: 11
        color: Theme.off
    }
    OtherShipyard { id: other }
}
