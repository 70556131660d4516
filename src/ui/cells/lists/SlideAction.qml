import QtQuick
import Zorna.Kit

// One of the things to do that slide into a row. Its name is what screen readers say.
Pressable {
    id: action

    property alias glyph: sign.glyph
    property bool destructive: false
    readonly property color ink: !interactable ? Theme.off : destructive ? Theme.hostileText : Theme.chosen

    implicitWidth: 52
    implicitHeight: Theme.touch
    Accessible.name: name

    Rectangle {
        anchors.fill: parent
        radius: Theme.controlRadius
        color: !action.interactable ? Theme.offFace : action.destructive ? Theme.destructiveFace : Theme.plainFace
        border { width: action.activeFocus ? 2 : 1; color: Qt.alpha(action.ink, action.activeFocus ? 1 : 0.12) }
        scale: action.pressed ? 0.94 : 1
        Behavior on scale { NumberAnimation { duration: Theme.quick } }
    }
    Icon { id: sign; anchors.centerIn: parent; color: action.ink }
}
