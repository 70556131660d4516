import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit
import Zorna.Social

// A message of a conversation. In its place there may be the date of those below, or the mark above what is new. Many
// are made at once when a conversation opens, so each has only the items that it shows.
ChatBubbleBase {
    id: bubble

    property real edge: Theme.large
    // How wide a blank of a message is.
    property real blankWidth
    // A press selects messages.
    property bool selecting: false
    readonly property bool isMessage: !day && !isUnreadMark
    readonly property real room: Math.min(width - 2 * edge, Theme.readableWidth) * 0.84
    readonly property real inside: 14

    implicitHeight: isMessage ? box.height + (follows ? 3 : Theme.small) : divider.height
    height: implicitHeight
    reasonKey: ""
    words: words
    blanks: Math.ceil((foot.width + Theme.small) / Math.max(1, blankWidth))
    nameKey: own ? "Chat.Alliance.Sender.You" : ""
    Accessible.role: isMessage ? Accessible.ListItem : Accessible.StaticText
    Accessible.name: isMessage ? [own ? bubble.name : sender.name, plainText, time].filter(Boolean).join(", ")
        : divider.item ? divider.item.name : ""
    Accessible.checkable: isMessage && selecting
    Accessible.checked: selected

    Loader {
        anchors { fill: parent; topMargin: 4; bottomMargin: -4 }
        active: bubble.selected
        sourceComponent: Rectangle {
            color: Qt.alpha(Theme.chosen, 0.12)
            Icon {
                anchors { right: parent.right; rightMargin: bubble.edge; verticalCenter: parent.verticalCenter }
                visible: !bubble.own
                glyph: Glyphs.success
                size: 22
                color: Theme.chosen
            }
        }
    }
    Rectangle {
        id: box
        x: bubble.own ? parent.width - width - bubble.edge : bubble.edge
        anchors.bottom: parent.bottom
        visible: bubble.isMessage
        width: Math.max(bubble.hasOwnLine ? Math.max(words.width, foot.width) : words.contentWidth, name.width)
            + 2 * bubble.inside
        height: foot.below + words.y + words.height + 10
        radius: 18
        color: bubble.own ? Theme.chosenFace : bubble.selected ? Theme.hairline : Theme.raised
        border { width: bubble.activeFocus ? 2 : 0; color: Theme.chosen }

        Loader {
            id: name
            x: bubble.inside
            y: 10
            active: bubble.sender.name
            sourceComponent: Row {
                spacing: 4
                Label {
                    width: Math.min(implicitWidth, words.room - (flag.visible ? flag.width + parent.spacing : 0))
                    text: bubble.sender.name
                    color: Theme.chosen
                    font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
                    lineHeight: 1
                    wrapMode: Text.NoWrap
                    elide: Text.ElideRight
                }
                Sprite { id: flag; visible: bubble.sender.flag; name: bubble.sender.flag; size: 14 }
            }
        }
        Label {
            id: words
            readonly property real room: bubble.room - 2 * bubble.inside
            x: bubble.inside
            y: name.item ? name.y + name.height + 4 : 10
            width: Math.min(implicitWidth, room)
            // The bubble itself handles presses on links.
            enabled: false
            color: Theme.heading
            lineHeight: 1.2
            Accessible.ignored: true
        }
        Row {
            id: foot
            readonly property real below: bubble.hasOwnLine ? height + 4 : 0
            anchors { right: parent.right; rightMargin: bubble.inside - 2; bottom: parent.bottom; bottomMargin: 9 }
            spacing: 5

            Figure {
                text: bubble.time
                color: bubble.own ? Theme.text : Theme.label
                font.pixelSize: Theme.labelSize
                Accessible.ignored: true
            }
            Icon {
                anchors.verticalCenter: parent.verticalCenter
                glyph: bubble.pending ? Glyphs.clock : Glyphs.delivered
                size: Theme.labelSize
                color: bubble.pending ? Theme.text : bubble.read ? Theme.chosen : Theme.label
            }
        }
    }
    Loader {
        id: divider
        width: parent.width
        sourceComponent: bubble.day ? date : bubble.isUnreadMark ? mark : null
    }
    Component {
        id: date
        Item {
            readonly property string name: bubble.day
            height: day.height + 2 * Theme.medium

            Rectangle {
                anchors.centerIn: parent
                width: day.width + 24
                height: day.height + 10
                radius: height / 2
                color: Theme.surface
            }
            Figure {
                id: day
                anchors.centerIn: parent
                text: bubble.day
                color: Theme.label
                font.pixelSize: Theme.detailSize
            }
        }
    }
    Component {
        id: mark
        Item {
            readonly property string name: unread.text
            height: unread.height + 2 * Theme.medium

            component Line: Rectangle {
                anchors.verticalCenter: parent.verticalCenter
                width: (parent.width - unread.width) / 2 - bubble.edge - Theme.medium
                height: 1
                color: Theme.chosen
                opacity: 0.5
            }
            Line { x: bubble.edge }
            Label {
                id: unread
                anchors.centerIn: parent
                textKey: "Chat.UnreadMessages"
                color: Theme.chosen
                font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
                lineHeight: 1
            }
            Line { anchors.right: parent.right; anchors.rightMargin: bubble.edge }
        }
    }
}
