import QtQuick
import Zorna.Kit

// Coordinates that lead into the galaxy.
Pressable {
    id: link

    property alias text: place.text
    property alias label: place

    implicitWidth: place.implicitWidth
    implicitHeight: Theme.touch
    Accessible.name: place.text
    Accessible.role: Accessible.Link

    Figure {
        id: place
        anchors.verticalCenter: parent.verticalCenter
        color: link.interactable ? Theme.chosen : Theme.label
        opacity: link.pressed ? 0.6 : 1
        font.underline: link.hovered || link.activeFocus
    }
}
