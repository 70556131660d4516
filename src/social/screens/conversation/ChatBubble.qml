import QtQuick
import Zorna.Kit
import Zorna.Navigation
import Zorna.Social

// A message of a conversation. In its place there may be the date of those below, or the mark above what is new.
ChatBubbleBase {
    id: bubble

    property real edge: Theme.large
    readonly property bool isMessage: !day && !isUnreadMark
    readonly property real room: Math.min(width - 2 * edge, Theme.readableWidth) * 0.84
    readonly property real inside: 14

    implicitHeight: isMessage ? box.height + (follows ? 3 : Theme.small) : divider.height
    height: implicitHeight
    words: words
    blanks: Math.ceil((foot.width + Theme.small) / Math.max(1, blank.advanceWidth))
    Accessible.role: Accessible.ListItem
    Accessible.name: isMessage ? [sender, plainText, time].filter(Boolean).join(", ") : day || mark.text
    Accessible.selected: selected

    TextMetrics { id: blank; text: "\u00A0"; font: words.font }
    Rectangle {
        anchors { fill: parent; topMargin: 4; bottomMargin: -4 }
        visible: bubble.selected
        color: Qt.alpha(Theme.chosen, 0.12)
        Icon { anchors { right: parent.right; rightMargin: bubble.edge; verticalCenter: parent.verticalCenter } visible: !bubble.own; glyph: Glyphs.success; size: 22; color: Theme.chosen }
    }
    Rectangle {
        id: box
        x: bubble.own ? parent.width - width - bubble.edge : bubble.edge
        anchors.bottom: parent.bottom
        visible: bubble.isMessage
        width: Math.max(bubble.hasOwnLine ? Math.max(words.width, foot.width) : words.contentWidth, name.visible ? name.width : 0) + 2 * bubble.inside
        height: foot.below + words.y + words.height + 10
        radius: 18
        color: bubble.own ? Theme.chosenFace : bubble.selected ? Theme.hairline : Theme.raised
        border { width: bubble.activeFocus ? 2 : 0; color: Theme.chosen }

        Label { id: name; x: bubble.inside; y: 10; width: Math.min(implicitWidth, words.room); visible: text; text: bubble.sender; color: Theme.chosen; font { pixelSize: Theme.detailSize; weight: Font.DemiBold } lineHeight: 1; wrapMode: Text.NoWrap; elide: Text.ElideRight }
        Label {
            id: words
            readonly property real room: bubble.room - 2 * bubble.inside
            x: bubble.inside
            y: name.visible ? name.y + name.height + 4 : 10
            width: Math.min(implicitWidth, room)
            // Presses on its links are the bubble's, too.
            enabled: false
            color: Theme.heading
            lineHeight: 1.2
            Accessible.ignored: true
            LinkOpener { label: words; fromPlayer: true }
        }
        Row {
            id: foot
            readonly property real below: bubble.hasOwnLine ? height + 4 : 0
            anchors { right: parent.right; rightMargin: bubble.inside - 2; bottom: parent.bottom; bottomMargin: 9 }
            spacing: 5

            Figure { text: bubble.time; color: Theme.label; font.pixelSize: Theme.labelSize; lineHeight: 1; Accessible.ignored: true }
            Icon { anchors.verticalCenter: parent.verticalCenter; visible: bubble.own; glyph: bubble.pending ? Glyphs.clock : Glyphs.delivered; size: Theme.labelSize; color: bubble.pending ? Theme.label : Theme.chosen }
        }
    }
    Item {
        id: divider
        width: parent.width
        height: (bubble.day ? date.height : mark.height) + 2 * Theme.medium
        visible: !bubble.isMessage

        Rectangle {
            anchors.centerIn: parent
            visible: bubble.day
            width: date.width + 24
            height: date.height + 10
            radius: height / 2
            color: Theme.surface
        }
        Figure { id: date; anchors.centerIn: parent; text: bubble.day; color: Theme.label; font.pixelSize: Theme.detailSize; lineHeight: 1 }

        component Line: Rectangle { anchors.verticalCenter: parent.verticalCenter; width: (parent.width - mark.width) / 2 - bubble.edge - Theme.medium; height: 1; visible: mark.visible; color: Theme.chosen; opacity: 0.5 }
        Line { x: bubble.edge }
        Label { id: mark; anchors.centerIn: parent; visible: bubble.isUnreadMark; textKey: "Chat.UnreadMessages"; color: Theme.chosen; font { pixelSize: Theme.detailSize; weight: Font.DemiBold } lineHeight: 1 }
        Line { anchors.right: parent.right; anchors.rightMargin: bubble.edge }
    }
}
