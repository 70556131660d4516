import QtQuick
import Zorna.Cells
import Zorna.Kit

// From where to where: both ends, and how long the way between them takes. What happens there stands below each end.
Item {
    id: route

    property alias from: from
    property alias to: to
    property alias duration: time
    default property alias below: column.data

    implicitHeight: column.y + column.height

    World { id: from; size: 60 }
    World { id: to; size: 60; anchors.right: parent.right }
    Rectangle {
        id: way
        anchors { left: from.right; right: to.left; margins: Theme.medium; verticalCenter: from.verticalCenter }
        height: 2
        radius: 1
        gradient: Gradient {
            orientation: Gradient.Horizontal
            GradientStop { position: 0; color: Theme.hairline }
            GradientStop { position: 1; color: Theme.chosen }
        }
    }
    Icon { anchors { right: way.right; rightMargin: -4; verticalCenter: way.verticalCenter } glyph: Glyphs.forward; size: 12; color: Theme.chosen }
    Rectangle {
        anchors.centerIn: way
        width: time.width + 2 * Theme.medium
        height: time.height + Theme.medium
        radius: height / 2
        visible: time.text
        color: Theme.surface
        border { width: 1; color: Theme.hairline }
        Figure { id: time; anchors.centerIn: parent; color: Theme.heading; font.weight: Font.DemiBold }
    }
    Column { id: column; y: from.height + Theme.small; width: parent.width; spacing: 5 }
}
