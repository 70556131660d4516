import QtQuick
import Zorna.Kit

// A line of a `MoreMenu`, which closes as soon as it is pressed.
Pressable {
    id: entry

    property alias glyph: sign.glyph
    property alias textKey: caption.textKey
    property color ink: Theme.heading

    width: parent.width
    height: Math.max(48, caption.height + Theme.large)
    Accessible.role: Accessible.MenuItem
    Accessible.name: caption.text
    onClicked: parent.drawer.Close()

    Rectangle {
        anchors { fill: parent; leftMargin: Theme.tiny; rightMargin: Theme.tiny }
        visible: entry.pressed || entry.hovered
        radius: Theme.medium
        color: Theme.hoverLight
    }
    Icon {
        id: sign
        x: Theme.large
        width: 20
        anchors.verticalCenter: parent.verticalCenter
        size: Theme.textSize
        color: entry.ink === Theme.heading ? Theme.chosen : entry.ink
    }
    Label {
        id: caption
        anchors {
            left: sign.right
            leftMargin: Theme.medium
            right: parent.right
            rightMargin: Theme.medium
            verticalCenter: parent.verticalCenter
        }
        color: entry.ink
        lineHeight: 1.1
    }
    FocusRing { anchors { leftMargin: Theme.tiny; rightMargin: Theme.tiny } }
}
