import QtQuick
import Zorna.Kit

// A sign in the frame of a modal that can be pressed.
Pressable {
    id: button

    required property string glyph
    property color color: Theme.label

    implicitWidth: Theme.touch
    implicitHeight: Theme.touch
    Accessible.name: name

    Rectangle {
        anchors.fill: parent
        radius: height / 2
        color: Theme.hairline
        opacity: button.pressed || button.hovered ? 1 : 0
    }
    FocusRing { radius: height / 2 }
    Icon {
        anchors.centerIn: parent
        glyph: button.glyph
        color: button.color
    }
}
