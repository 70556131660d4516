import QtQuick
import Zorna.Kit

// A ring around the item that has the keyboard's focus.
Rectangle {
    anchors.fill: parent
    visible: parent.activeFocus
    radius: Theme.controlRadius
    color: "transparent"
    border { width: 2; color: Theme.chosen }
}
