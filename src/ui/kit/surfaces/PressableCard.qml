import QtQuick
import Zorna.Kit

// A card that leads somewhere.
Pressable {
    id: card

    default property alias content: surface.data

    Rectangle {
        anchors { fill: parent; margins: -4 }
        visible: card.activeFocus
        radius: surface.radius + 4
        color: "transparent"
        border { width: 2; color: Theme.chosen }
    }
    Card {
        id: surface
        anchors.fill: parent
        scale: card.pressed ? 0.98 : 1
        Behavior on scale { NumberAnimation { duration: Theme.quick } }
    }
    Rectangle {
        anchors.fill: parent
        radius: surface.radius
        visible: card.hovered && !card.pressed
        color: Theme.hoverLight
    }
}
