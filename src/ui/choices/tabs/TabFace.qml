import QtQuick
import Zorna.Choices
import Zorna.Kit

// What a tab looks like: its name, how much is new behind it, and whether it is the current one.
Item {
    id: face

    required property TabBase tab
    readonly property alias caption: caption
    readonly property alias badge: badge
    property alias textKey: caption.textKey

    implicitWidth: content.width + 2 * Theme.large
    implicitHeight: Math.max(Theme.touch, caption.implicitHeight + 2 * Theme.small)

    Rectangle {
        anchors { fill: parent; topMargin: 2; bottomMargin: 2 }
        radius: height / 2
        color: face.tab.current ? Theme.plainFace : face.tab.pressed || face.tab.hovered ? Theme.raised : "transparent"
        border { width: face.tab.activeFocus ? 2 : 0; color: Theme.chosen }
        Behavior on color { ColorAnimation { duration: Theme.quick } }
    }
    Row {
        id: content
        anchors.centerIn: parent
        spacing: Theme.small

        Label {
            id: caption
            anchors.verticalCenter: parent.verticalCenter
            color: !face.tab.interactable ? Theme.off : face.tab.current ? Theme.chosen : Theme.label
            font.weight: Font.DemiBold
            wrapMode: Text.NoWrap
            lineHeight: 1
        }
        UnreadBadge { id: badge; anchors.verticalCenter: parent.verticalCenter }
    }
}
