import QtQuick
import Qt5Compat.GraphicalEffects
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
        id: dark
        anchors.fill: parent
        visible: false
        RadialGradient {
            anchors.fill: parent
            horizontalOffset: world.width * 0.055
            verticalOffset: horizontalOffset
            horizontalRadius: world.width / 2
            verticalRadius: horizontalRadius
            gradient: Gradient {
                GradientStop { position: 0; color: Qt.alpha(Theme.space, 0.93) }
                GradientStop { position: 0.76; color: Qt.alpha(Theme.space, 0.93) }
                GradientStop { position: 0.92; color: Qt.alpha(Theme.space, 0.35) }
                GradientStop { position: 1; color: Qt.alpha(Theme.space, 0) }
            }
        }
    }
    OpacityMask { anchors.fill: parent; visible: world.asleep; source: dark; maskSource: disc }
    Planet { x: world.width * 0.74; y: world.width * 0.09; look: "moon-12"; size: world.width * 0.19 }
}
