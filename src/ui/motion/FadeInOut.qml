import QtQuick
import Zorna.Kit

// Lets the item in which it stands fade and come back, for as long as that is in sight.
Item {
    id: pulse

    property Item target: parent
    // How many seconds one way takes.
    property real duration: 2
    property real minAlpha: 0
    property real maxAlpha: 1

    SequentialAnimation {
        running: pulse.visible && !Theme.lessMotion
        loops: Animation.Infinite
        NumberAnimation {
            target: pulse.target
            property: "opacity"
            to: pulse.minAlpha
            duration: 1000 * pulse.duration
        }
        NumberAnimation {
            target: pulse.target
            property: "opacity"
            to: pulse.maxAlpha
            duration: 1000 * pulse.duration
        }
    }
}
