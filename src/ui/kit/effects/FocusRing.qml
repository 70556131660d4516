import QtQuick
import Zorna.Kit

// Shows that the keyboard is at what it stands in.
Rectangle {
    anchors.fill: parent
    visible: parent.activeFocus
    radius: Theme.controlRadius
    color: "transparent"
    border { width: 2; color: Theme.chosen }
}
