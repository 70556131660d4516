import QtQuick
import Zorna.Kit

// A round button with a sign only.
TooltipButton {
    id: button

    property string glyph
    property color color: Theme.heading

    implicitWidth: Theme.touch
    implicitHeight: Theme.touch
    Accessible.name: name

    Rectangle {
        anchors.fill: parent
        radius: height / 2
        color: button.pressed || button.hovered ? Theme.raised : Theme.surface
        border { width: button.activeFocus ? 2 : 1; color: button.activeFocus ? Theme.chosen : Theme.hairline }
        scale: button.pressed ? 0.94 : 1
        Behavior on scale { NumberAnimation { duration: Theme.quick } }
    }
    Icon {
        anchors.centerIn: parent
        glyph: button.glyph
        color: button.interactable ? button.color : Theme.off
    }
}
