import QtQuick
import Zorna.Cells
import Zorna.Kit

// One of the player's own worlds in a row or a grid of them: its picture, name and place.
Pressable {
    id: own

    property alias world: view.world
    property alias size: view.size
    property alias chosen: view.chosen
    property alias waiting: view.waiting

    implicitWidth: Math.max(80, size + Theme.huge) * Math.max(1, Theme.textScale * 0.95)
    implicitHeight: place.y + place.height + Theme.tiny
    Accessible.name: [world.name + " " + world.place, world.marks].filter(Boolean).join(", ")
    Accessible.checkable: true
    Accessible.checked: chosen

    FocusRing {}
    World { id: view; anchors.horizontalCenter: parent.horizontalCenter; y: 6; scale: own.pressed ? 0.95 : 1 }
    Figure {
        id: name
        anchors { left: parent.left; right: parent.right; top: view.bottom; topMargin: Theme.small }
        horizontalAlignment: Text.AlignHCenter
        text: own.world.name
        color: own.chosen ? Theme.chosen : Theme.heading
        font { family: Theme.fontFamily; pixelSize: Theme.detailSize; weight: Font.DemiBold }
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: 10
        Accessible.ignored: true
    }
    Figure {
        id: place
        anchors { left: parent.left; right: parent.right; top: name.bottom; topMargin: 5 }
        horizontalAlignment: Text.AlignHCenter
        text: own.world.place
        color: Theme.label
        font.pixelSize: Theme.detailSize
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: 9
        Accessible.ignored: true
    }
}
