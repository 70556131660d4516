import QtQuick
import Zorna.Kit
import Zorna.Scenes

// Lets the screens of a scene come and go in front of the space that stays.
SceneFader {
    id: fader

    // How far the screens have come into sight, from 0 to 1; it falls back to 0 while they go.
    readonly property real presence: arrival * (fadesOut ? 1 - departure : 1)
    property real arrival: isReady ? 1 : 0
    property real departure: 0

    anchors.fill: parent
    Behavior on arrival { NumberAnimation { duration: Theme.calm } }

    MouseArea { anchors.fill: parent; enabled: fader.fadesOut }
    NumberAnimation {
        target: fader
        property: "departure"
        from: 0
        to: 1
        duration: Theme.calm
        running: fader.fadesOut
        onFinished: fader.OnFadeComplete()
    }
}
