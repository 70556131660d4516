import QtQuick
import Zorna.Cells
import Zorna.Kit

// Coordinates that lead into the galaxy.
CoordinatesLinkBase {
    id: link

    property alias label: text

    implicitWidth: text.implicitWidth
    implicitHeight: text.implicitHeight + Theme.small
    Accessible.name: place
    Accessible.role: Accessible.Link

    Figure {
        id: text
        anchors.verticalCenter: parent.verticalCenter
        width: parent.width
        text: link.place
        color: link.interactable ? Theme.chosen : Theme.label
        opacity: link.pressed ? 0.6 : 1
        font.underline: link.hovered || link.activeFocus
    }
}
