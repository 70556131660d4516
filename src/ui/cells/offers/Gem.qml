import QtQuick
import Qt5Compat.GraphicalEffects
import Zorna.Images
import Zorna.Kit

// A sign of the premium currency in its own light.
Item {
    id: gem

    property alias name: sign.name
    property real size: 48

    implicitWidth: size
    implicitHeight: size

    Item {
        id: shape
        anchors { fill: parent; margins: -16 }
        visible: false
        Sprite { id: sign; anchors.centerIn: parent; size: gem.size }
    }
    LinearGradient {
        id: shaded
        anchors.fill: shape
        source: shape
        visible: false
        start: Qt.point(0, 16)
        end: Qt.point(0, 16 + gem.size)
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.lighter(Theme.premium, 1.25) }
            GradientStop { position: 1; color: Qt.darker(Theme.premium, 1.45) }
        }
    }
    Glow { anchors.fill: shape; source: shaded; radius: 14; samples: 29; spread: 0; color: Qt.alpha(Theme.premium, 0.45) }
}
