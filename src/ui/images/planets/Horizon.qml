import QtQuick
import Zorna.Images
import Zorna.Kit

// A planet from low above: the picture of the home world, larger and dimmed. Its highest point stands at `limb`.
Item {
    id: horizon

    property alias look: planet.look
    property real limb: 200

    clip: true

    Planet {
        id: planet

        readonly property real drawn: Math.min(horizon.width * 1.06, 620)
        readonly property real enlarged: 2.6 * Math.max(1, horizon.width / drawn)

        size: drawn
        scale: enlarged
        rotation: -36
        x: (parent.width - width) / 2
        // The picture leaves a margin around the planet, which counts here.
        y: horizon.limb + height / 2 * (enlarged * 0.87 - 1)
    }
    Rectangle {
        y: horizon.limb
        width: parent.width
        height: parent.height - y
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.alpha(Theme.space, 0) }
            GradientStop { position: 0.06; color: Qt.alpha(Theme.space, 0.6) }
            GradientStop { position: 0.12; color: Qt.alpha(Theme.space, 0.93) }
            GradientStop { position: 0.3; color: Theme.space }
        }
    }
}
