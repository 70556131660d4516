import QtQuick
import Zorna.Kit

// Grows and shrinks back when something arrives. A pulse that runs is not started anew.
SequentialAnimation {
    id: pulse

    property Item target
    property real strength: 1.2
    readonly property int time: Theme.lessMotion ? 0 : 70

    NumberAnimation {
        target: pulse.target; property: "scale"; to: pulse.strength
        duration: pulse.time; easing.type: Easing.InOutQuad
    }
    NumberAnimation {
        target: pulse.target
        property: "scale"
        to: 1
        duration: pulse.time
        easing.type: Easing.InOutQuad
    }
}
