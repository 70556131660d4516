import QtQuick
import Qt5Compat.GraphicalEffects
import Zorna.Images
import Zorna.Kit

// A planet that carries a sign.
Item {
    id: world

    property string look
    property alias sprite: sign.name
    property real size: 300

    implicitWidth: size
    implicitHeight: size

    Planet { anchors.centerIn: parent; look: world.look; size: world.size }
    RadialGradient {
        anchors.centerIn: parent
        width: world.size * 0.84
        height: width
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.alpha(Theme.space, 0.7) }
            GradientStop { position: 0.5; color: Qt.alpha(Theme.space, 0) }
        }
    }
    Sprite { id: sign; anchors.centerIn: parent; size: world.size * 0.42; color: Theme.heading }
}
