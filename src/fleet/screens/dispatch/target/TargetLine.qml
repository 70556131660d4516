import QtQuick
import Zorna.Cells
import Zorna.Dispatch
import Zorna.Kit

// The target of the fleet, and below it what the screen has to say about that.
TargetLineBase {
    id: line

    default property alias below: rows.data

    implicitHeight: Math.max(Theme.touch, rows.height)
    targetCoordinates: place
    button: button

    World { id: picture; anchors.verticalCenter: parent.verticalCenter; size: Theme.touch; world: line.world }
    Column {
        id: rows
        anchors {
            left: picture.right
            leftMargin: Theme.medium
            right: parent.right
            verticalCenter: parent.verticalCenter
        }
        spacing: 5

        Item {
            width: parent.width
            height: place.height
            Figure {
                id: place
                width: parent.width - pen.width - Theme.small
                wrapMode: Text.Wrap
                maximumLineCount: 2
                lineHeight: 1.1
                color: Theme.heading
                font.weight: Font.DemiBold
                Accessible.ignored: true
            }
            Icon {
                id: pen
                x: place.contentWidth + Theme.small
                anchors.verticalCenter: parent.verticalCenter
                glyph: Glyphs.edit
                size: Theme.medium
                color: Theme.chosen
            }
        }
    }
    Pressable {
        id: button
        anchors.fill: parent
        nameKey: "TargetSelection.Title"
        Accessible.name: place.text + ", " + name

        FocusRing {}
    }
}
