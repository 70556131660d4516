import QtQuick
import Zorna.Cells
import Zorna.Kit

// One of the player's own worlds in a row of them: its picture, name and place.
Pressable {
    id: own

    property alias world: world
    property alias label: name
    property alias coordinates: place

    implicitWidth: 80 * Math.max(1, Theme.textScale * 0.95)
    implicitHeight: place.y + place.height + 4
    Accessible.name: name.text + " " + place.text

    World { id: world; anchors.horizontalCenter: parent.horizontalCenter; y: 6 }
    Figure {
        id: name
        anchors { top: world.bottom; topMargin: Theme.small }
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        color: world.chosen ? Theme.chosen : Theme.heading
        font { family: Theme.fontFamily; pixelSize: Theme.detailSize; weight: Font.DemiBold }
    }
    Figure {
        id: place
        anchors { top: name.bottom; topMargin: 5 }
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        color: Theme.label
        font.pixelSize: Theme.detailSize
    }
}
