import QtQuick
import Zorna.Images
import Zorna.Kit

// Something that is under way: its sign, and how far it is.
Item {
    id: ring

    property alias sprite: sign.name
    property alias value: arc.value
    property alias line: arc.line
    property color color: Theme.chosen
    property color ink: Theme.heading
    property real size: 52

    implicitWidth: size
    implicitHeight: size

    Rectangle { anchors.fill: parent; radius: width / 2; color: Theme.surface; border { width: arc.line; color: Theme.hairline } }
    Arc { id: arc; anchors.fill: parent; color: ring.color }
    Sprite { id: sign; anchors.centerIn: parent; size: Math.round(ring.size * 0.48); color: ring.ink }
}
