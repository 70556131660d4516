import QtQuick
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
    Light { anchors.centerIn: parent; reach: world.size * 0.5; color: Qt.alpha(Theme.space, 0.75) }
    Sprite { id: sign; anchors.centerIn: parent; size: world.size * 0.42; color: Theme.heading }
}
