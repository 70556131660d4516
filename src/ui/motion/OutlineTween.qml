import QtQuick
import Zorna.Kit
import Zorna.Motion

// An outline around the item in which it stands. Its colour goes back and forth once it is started.
ColorTween {
    id: outline

    property real radius: Theme.controlRadius

    anchors.fill: parent
    startsWhenEnabled: false
    color1: "transparent"
    color2: Theme.hostile

    Rectangle {
        anchors.fill: parent
        visible: outline.running
        radius: outline.radius
        color: "transparent"
        border { width: 2; color: outline.color }
    }
}
