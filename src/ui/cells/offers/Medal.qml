import QtQuick
import Zorna.Images
import Zorna.Kit

// A sign that shines in its own colour.
Item {
    id: medal

    property real size: 96
    property alias sprite: sign.name
    property color ink: Theme.warning
    property bool lit: true
    // Whether there is light around the sign, which needs as much room as the sign itself.
    property bool glows: lit

    implicitWidth: size
    implicitHeight: size

    Light {
        anchors.fill: parent
        visible: medal.glows
        radius: width / 2
        reach: medal.size / 2
        color: Qt.alpha(medal.ink, 0.14)
    }
    Rectangle {
        anchors.fill: parent
        radius: width / 2
        border { width: 2; color: medal.lit ? medal.ink : Theme.hairline }
        gradient: Gradient {
            GradientStop { position: 0; color: Theme.raised }
            GradientStop {
                position: 1
                color: medal.lit ? Qt.tint(Theme.raised, Qt.alpha(medal.ink, 0.18)) : Theme.surface
            }
        }
    }
    Sprite { id: sign; anchors.centerIn: parent; size: medal.size * 0.56; color: medal.lit ? medal.ink : Theme.off }
}
