import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit

// A planet or moon with its marks: chosen, somebody was there lately, something is being built, an own fleet is on its
// way, an attack is.
Item {
    id: view

    property worldFace world
    property real size: 52
    property bool chosen: false
    property bool awaited: false
    // The player is on the way there.
    property bool waiting: false
    property color ring: world.attacked ? Theme.hostile : Theme.chosen
    // Marks grow with the picture, but stay signs.
    readonly property real mark: Math.max(16, Math.min(24, size * 0.3))
    // The distance from the middle to the marks on the planet's edge, along each side. The air around the planet takes
    // some of the size.
    readonly property real reach: size * 0.31 + 1

    implicitWidth: size
    implicitHeight: size

    Rectangle {
        anchors { fill: parent; margins: -4 }
        visible: view.chosen || view.world.attacked
        radius: width / 2
        color: "transparent"
        border { width: 2; color: view.ring }
    }
    Rectangle {
        anchors.fill: parent
        radius: width / 2
        visible: !view.world.look
        color: Theme.surface
        border { width: 1; color: Theme.hairline }
        Sprite {
            anchors.centerIn: parent
            name: view.world.kind
            size: Math.round(view.size * 0.56)
            color: Theme.text
        }
    }
    // The planet itself is shown where its skin cannot be.
    Planet {
        visible: view.world.look && (!skin.active || skin.item.status === RemoteImageBase.Missing)
        look: view.world.look
        size: view.size
        opacity: waiting || view.waiting ? 0.35 : 1
    }
    Loader {
        id: skin
        anchors.fill: parent
        active: view.world.skin !== undefined
        sourceComponent: RoundPicture { placeholder: ""; image: view.world.skin }
    }
    Loader {
        anchors.centerIn: parent
        active: view.waiting
        sourceComponent: BusyDots { color: Theme.chosen }
    }
    Row {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: -view.mark * 0.2 }
        visible: view.size >= 28
        spacing: 2

        Rectangle {
            visible: view.world.building
            width: view.mark
            height: width
            radius: width / 2
            color: Theme.surface
            border { width: 1; color: Theme.hairline }
            Icon {
                anchors.centerIn: parent
                glyph: Glyphs.wrench
                size: Math.round(view.mark * 0.5)
                color: Theme.text
            }
        }
        Rectangle {
            visible: view.world.attacked
            width: view.mark
            height: width
            radius: width / 2
            color: Theme.hostile
            Icon {
                anchors.centerIn: parent
                glyph: Glyphs.warning
                size: Math.round(view.mark * 0.5)
                color: Theme.onBright
            }
        }
    }
    Rectangle {
        anchors { centerIn: parent; horizontalCenterOffset: view.reach; verticalCenterOffset: view.reach }
        visible: view.world.active && view.size >= 24
        width: 12
        height: 12
        radius: 6
        color: Theme.warning
        border { width: 2; color: Theme.space }
    }
    Badge {
        anchors { centerIn: parent; horizontalCenterOffset: view.reach; verticalCenterOffset: view.reach }
        // On small pictures this would cover what stands beside them.
        visible: text && view.size >= 24
        quiet: true
        text: view.world.idle
        label { color: Theme.warning; Accessible.name: view.world.marks }
    }
    Rectangle {
        anchors { centerIn: parent; horizontalCenterOffset: -view.reach; verticalCenterOffset: -view.reach }
        visible: view.awaited
        width: 20
        height: 20
        radius: 10
        color: Theme.space
        Sprite { anchors.centerIn: parent; name: "fleet"; size: 14; color: Theme.chosen }
    }
}
