import QtQuick
import Zorna.Cells
import Zorna.Dispatch
import Zorna.Kit

// Where the fleet goes, and below it what is to be said of that.
TargetLineBase {
    id: line

    default property alias below: rows.data

    implicitHeight: Math.max(Theme.touch, rows.height)
    targetCoordinates: place
    button: button

    World { id: picture; anchors.verticalCenter: parent.verticalCenter; size: Theme.touch; world: line.world }
    Column {
        id: rows
        anchors { left: picture.right; leftMargin: Theme.medium; right: parent.right; verticalCenter: parent.verticalCenter }
        spacing: 5

        Row {
            spacing: Theme.small
            Figure { id: place; width: Math.min(implicitWidth, rows.width - pen.width - parent.spacing); color: Theme.heading; font.weight: Font.DemiBold }
            Icon { id: pen; anchors.verticalCenter: parent.verticalCenter; glyph: Glyphs.edit; size: Theme.medium; color: Theme.chosen }
        }
    }
    Pressable {
        id: button
        anchors.fill: parent
        Accessible.name: place.text

        FocusRing {}
    }
}
