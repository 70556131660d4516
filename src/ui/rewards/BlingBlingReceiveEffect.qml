import QtQuick
import Zorna.Kit

// Lets an item grow and shrink back when something arrives there. A pulse that runs is not started anew.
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
