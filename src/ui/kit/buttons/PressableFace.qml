import QtQuick
import Zorna.Kit

// The ground of the `Pressable` around it, which answers to the finger, the mouse and the keyboard.
Rectangle {
    id: face

    property color atRest: "transparent"
    property color touched: Theme.hoverLight
    property color edge: "transparent"

    anchors.fill: parent
    radius: Theme.controlRadius
    color: parent.pressed || parent.hovered ? face.touched : face.atRest
    border { width: parent.activeFocus ? 2 : 1; color: parent.activeFocus ? Theme.chosen : face.edge }
}
