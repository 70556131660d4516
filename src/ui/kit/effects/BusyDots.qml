import QtQuick
import Zorna.Kit

// Dots that turn while something is loading.
Item {
    id: dots

    property color color: Theme.heading

    implicitWidth: 20
    implicitHeight: 20

    Repeater {
        model: 8
        Rectangle {
            readonly property real angle: index * Math.PI / 4

            x: (dots.width - width) / 2 * (1 + Math.cos(angle))
            y: (dots.height - height) / 2 * (1 + Math.sin(angle))
            width: dots.width / 6
            height: width
            radius: width / 2
            color: dots.color
            opacity: 0.25 + 0.75 * index / 7
        }
    }
    RotationAnimator on rotation {
        running: dots.visible && !Theme.lessMotion
        loops: Animation.Infinite
        from: 0
        to: 360
        duration: 900
    }
}
