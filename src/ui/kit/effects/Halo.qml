import QtQuick
import Qt5Compat.GraphicalEffects
import Zorna.Kit

// A soft light around a control that waits for the player.
RectangularGlow {
    id: halo

    property real radius: Theme.controlRadius

    anchors.fill: parent
    glowRadius: 14
    spread: 0.1
    cornerRadius: radius + glowRadius
    opacity: 0.55

    SequentialAnimation on opacity {
        running: halo.visible && !Theme.lessMotion
        loops: Animation.Infinite
        NumberAnimation { to: 0.2; duration: 900; easing.type: Easing.InOutSine }
        NumberAnimation { to: 0.55; duration: 900; easing.type: Easing.InOutSine }
    }
}
