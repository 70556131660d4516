import QtQuick
import Zorna.Kit

// An action that slides into a row. Its name is what screen readers say; a word below the sign is shorter.
Pressable {
    id: action

    property alias glyph: sign.glyph
    property alias textKey: word.textKey
    property bool destructive: false
    readonly property color ink: !interactable ? Theme.off : destructive ? Theme.hostileText : Theme.chosen

    implicitWidth: Math.max(52, word.text ? word.implicitWidth + 2 * Theme.small : 0)
    implicitHeight: Math.max(Theme.touch, face.height + Theme.medium)
    Accessible.name: name || word.text

    Rectangle {
        anchors.fill: parent
        radius: Theme.controlRadius
        color: !action.interactable ? Theme.offFace : action.destructive ? Theme.destructiveFace : Theme.plainFace
        border { width: action.activeFocus ? 2 : 1; color: Qt.alpha(action.ink, action.activeFocus ? 1 : 0.12) }
        scale: action.pressed ? 0.94 : 1
        Behavior on scale { NumberAnimation { duration: Theme.quick } }
    }
    Column {
        id: face
        anchors.centerIn: parent
        spacing: Theme.tiny

        Icon { id: sign; anchors.horizontalCenter: parent.horizontalCenter; color: action.ink }
        Figure {
            id: word
            visible: text
            color: action.ink
            font { family: Theme.fontFamily; pixelSize: Theme.labelSize }
            Accessible.ignored: true
        }
    }
}
