import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit

// The way of a fleet: both ends and how long it takes, or how far the fleet has come on it. What happens there stands
// below.
Item {
    id: route

    property alias from: from
    property alias to: to
    property alias duration: time
    // How far the fleet has come, from 0 to 1; negative without one. A fleet that flies back comes from the right.
    property real progress: -1
    property bool returning: false
    property color color: Theme.chosen
    property real size: 60
    default property alias below: column.data
    readonly property bool flying: progress >= 0
    readonly property real covered: returning ? 1 - progress : progress

    implicitWidth: 320
    implicitHeight: column.y + column.height

    World { id: from; size: route.size }
    World { id: to; size: route.size; anchors.right: parent.right }
    Rectangle {
        id: way
        anchors { left: from.right; right: to.left; margins: Theme.medium; verticalCenter: from.verticalCenter }
        height: 2
        radius: 1
        gradient: Gradient {
            orientation: Gradient.Horizontal
            GradientStop { position: 0; color: Theme.hairline }
            GradientStop { position: 1; color: route.flying ? Theme.hairline : route.color }
        }

        Rectangle {
            x: route.returning ? parent.width - width : 0
            width: parent.width * Math.max(0, route.progress)
            height: 2
            radius: 1
            color: route.color
        }
        Sprite {
            anchors.verticalCenter: parent.verticalCenter
            visible: route.flying
            x: parent.width * route.covered - size / 2
            name: "spaceship"
            size: 22
            color: Theme.heading
            rotation: route.returning ? -90 : 90
        }
    }
    Icon {
        anchors { right: way.right; rightMargin: -4; verticalCenter: way.verticalCenter }
        visible: !route.flying
        glyph: Glyphs.forward
        size: 12
        color: route.color
    }
    Rectangle {
        anchors {
            horizontalCenter: way.horizontalCenter
            verticalCenter: way.verticalCenter
            verticalCenterOffset: route.flying ? -height / 2 - Theme.medium : 0
        }
        width: time.width + (route.flying ? 0 : 2 * Theme.medium)
        height: time.height + (route.flying ? 0 : Theme.medium)
        radius: height / 2
        visible: time.text
        color: route.flying ? "transparent" : Theme.surface
        border { width: route.flying ? 0 : 1; color: Theme.hairline }
        Figure {
            id: time
            anchors.centerIn: parent
            color: route.flying ? route.color : Theme.heading
            font.weight: Font.DemiBold
        }
    }
    Column { id: column; y: from.height + Theme.small; width: parent.width; spacing: 5 }
}
