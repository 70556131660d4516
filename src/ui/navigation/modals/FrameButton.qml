import QtQuick
import Zorna.Kit

// A small button in the frame of a modal, such as the one that closes it.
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
