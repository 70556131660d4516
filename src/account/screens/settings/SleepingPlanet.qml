import QtQuick
import Zorna.Images
import Zorna.Kit

// The player's world with its moon, in a square. When its day is over, only its edge still catches the light.
Item {
    id: world

    property bool asleep: false
    property string look: "terra-4711"

    anchors.centerIn: parent
    width: Math.min(parent.width + Theme.large, parent.height)
    height: width

    Planet { look: world.look; size: world.width }
    Item {
        id: disc
        anchors.fill: parent
        visible: false
        Rectangle { anchors.centerIn: parent; width: world.width * 0.862; height: width; radius: width / 2 }
    }
    Item {
        anchors.fill: parent
        visible: world.asleep
        layer { enabled: true; effect: Masked { by: disc } }
        Light {
            anchors {
                centerIn: parent
                horizontalCenterOffset: world.width * 0.055
                verticalCenterOffset: world.width * 0.055
            }
            width: world.width * 0.76
            height: width
            radius: width / 2
            reach: world.width * 0.15
            color: Qt.alpha(Theme.space, 0.93)
        }
    }
    Planet { x: world.width * 0.74; y: world.width * 0.09; look: "moon-12"; size: world.width * 0.19 }
}
