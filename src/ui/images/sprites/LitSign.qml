import QtQuick
import Qt5Compat.GraphicalEffects
import Zorna.Images
import Zorna.Kit

// A large sign that stands in the light of the planet below it.
Item {
    id: sign

    property alias name: shape.name
    property real size: 104

    implicitWidth: size
    implicitHeight: size

    Sprite { id: shape; anchors.fill: parent; size: sign.size; color: "white"; visible: false; layer.enabled: true }
    LinearGradient {
        anchors.fill: shape
        source: shape
        start: Qt.point(0, 0)
        end: Qt.point(0, shape.height)
        gradient: Gradient {
            GradientStop { position: 0; color: Theme.heading }
            GradientStop { position: 0.55; color: Theme.text }
            GradientStop { position: 1; color: Theme.off }
        }
    }
}
