import QtQuick
import Zorna.Images
import Zorna.Kit

// A button with a sign in place of its caption, for the second row of importance.
Pressable {
    id: button

    // A sprite, or a letter of the icon font.
    property alias sprite: sign.name
    property alias glyph: letter.glyph
    readonly property color ink: interactable ? Theme.chosen : Theme.off

    implicitWidth: 60
    implicitHeight: 52
    Accessible.name: name

    Rectangle {
        anchors.fill: parent
        radius: Theme.controlRadius
        color: !button.interactable ? Theme.offFace : button.pressed || button.hovered ? Theme.chosenFace
            : Theme.plainFace
        border { width: button.activeFocus ? 2 : 1; color: Qt.alpha(button.ink, button.activeFocus ? 1 : 0.12) }
        scale: button.pressed ? 0.96 : 1
        Behavior on scale { NumberAnimation { duration: Theme.quick } }
    }
    Sprite { id: sign; anchors.centerIn: parent; size: 26; color: button.ink }
    Icon { id: letter; anchors.centerIn: parent; color: button.ink }
}
