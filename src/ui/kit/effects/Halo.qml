import QtQuick
import Zorna.Kit

// A soft light around a control that waits for the player. It breathes until it has been noticed. From then on it costs
// one frame a second, and none where motion is unwanted.
Light {
    id: halo

    property real breath: 1

    anchors.fill: parent
    radius: Theme.controlRadius
    reach: 16
    opacity: breathing.running ? breath : heart.beat ? 0.25 : 0.55

    SequentialAnimation {
        id: breathing
        running: halo.visible && !Theme.lessMotion
        loops: 3
        NumberAnimation {
            target: halo
            property: "breath"
            from: 0.55
            to: 0.2
            duration: 900
            easing.type: Easing.InOutSine
        }
        NumberAnimation { target: halo; property: "breath"; to: 0.55; duration: 900; easing.type: Easing.InOutSine }
    }
    Heartbeat { id: heart; visible: !breathing.running && !Theme.lessMotion }
}
