import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit
import Zorna.Lists
import Zorna.Messages
import Zorna.Navigation

// A message in the list: what happened, when, and what there was to find. New ones are brighter. Drawn to the left, it
// shows what can be done with it.
MessageEntryBase {
    id: entry

    property real edge: 0
    property bool trashed: false
    // A screen reader has opened the row, so what can be done with it comes and goes with its text.
    property bool heard: false
    readonly property color ink: message.warning ? Theme.hostileText : message.unread ? Theme.heading : Theme.text

    trashButton: trash
    restoreButton: restore
    onMessageChanged: if (heard) slide.open = unfolded
    ListView.onPooled: { heard = false; slide.CloseAtOnce() }
    implicitHeight: texts.height + 2 * Theme.medium
    height: implicitHeight

    component Ground: Rectangle {
        x: entry.edge
        width: entry.width - 2 * x
        height: entry.height
        radius: x > 0 ? Theme.controlRadius : 0
    }

    Ground { color: Theme.raised; opacity: entry.message.unread ? 0.75 : 0 }
    Rectangle {
        x: entry.edge + 7
        y: texts.y + (18 * Theme.textScale - 7) / 2
        width: 7
        height: 7
        radius: 3.5
        visible: entry.message.unread
        color: Theme.chosen
    }
    SlideRow {
        id: slide
        anchors.fill: parent
        margin: entry.edge + Theme.large
        actions: [
            SlideAction {
                id: restore
                visible: entry.message.canRestore
                glyph: Glyphs.undo
                nameKey: "Messages.Restore"
            },
            SlideAction {
                id: trash
                glyph: Glyphs.trash
                destructive: true
                nameKey: entry.trashed ? "Generic.Delete" : "Messages.Trash"
            }
        ]

        Pressable {
            anchors.fill: parent
            Accessible.name: [entry.message.unread ? unread.text : "", title.text,
                topic.text.replace(/<[^>]*>|&nbsp;/g, " "), entry.words, entry.message.date,
                entry.message.activity && active.text + " " + entry.message.activity].filter(Boolean).join(", ")
            Accessible.checkable: entry.unfolded || slide.open
            Accessible.checked: entry.unfolded || slide.open
            Accessible.onPressAction: entry.heard = true
            // The page of a message in the trash cannot put it back, so a reader's first press shows what can.
            onClicked: entry.heard && entry.message.canRestore && entry.message.opens && !slide.open
                ? slide.open = true : entry.Open()

            Label { id: unread; visible: false; textKey: "Messages.Unread" }
            Label { id: active; visible: false; textKey: "Settings.TargetType.Active" }
            FocusRing { anchors.margins: 2 }
            Ground { visible: parent.pressed || parent.hovered; color: Theme.hoverLight }
            Column {
                id: texts
                anchors {
                    left: parent.left
                    right: parent.right
                    leftMargin: entry.edge + 22
                    rightMargin: entry.edge + Theme.medium
                    top: parent.top
                    topMargin: Theme.medium
                }
                spacing: Theme.tiny

                Row {
                    width: parent.width
                    visible: entry.message.title
                    spacing: Theme.small
                    Sprite {
                        id: sign
                        anchors.verticalCenter: parent.verticalCenter
                        name: entry.message.sprite
                        size: 18
                    }
                    Label {
                        id: title
                        width: parent.width - sign.width - parent.spacing
                        text: entry.message.title
                        color: entry.ink
                        font.weight: Font.DemiBold
                        lineHeight: 1.1
                        Accessible.ignored: true
                    }
                }
                Label {
                    id: topic
                    width: parent.width
                    markup: entry.message.topic
                    color: title.text ? Theme.text : entry.ink
                    font {
                        pixelSize: title.text ? Theme.detailSize : Theme.textSize
                        weight: entry.message.unread && !title.text ? Font.DemiBold : Font.Normal
                    }
                    lineHeight: 1.2
                    // A text that somebody has written may be long.
                    maximumLineCount: entry.unfolded ? 10000 : 8
                    elide: Text.ElideRight
                    Accessible.ignored: true
                    LinkOpener { label: topic; fromPlayer: true }
                }
                WrittenText {
                    width: parent.width
                    visible: written
                    written: entry.unfolded ? entry.message.rest : ""
                    color: topic.color
                    size: topic.font.pixelSize
                }
                Flow {
                    width: parent.width
                    spacing: Theme.small
                    Figure {
                        text: entry.message.date
                        color: Theme.label
                        font.pixelSize: Theme.detailSize
                        lineHeight: 1.1
                        Accessible.ignored: true
                    }
                    Row {
                        readonly property color tone: entry.message.recent ? Theme.hostileText : Theme.warning
                        visible: entry.message.activity
                        spacing: 4
                        Icon {
                            anchors.verticalCenter: parent.verticalCenter
                            glyph: Glyphs.clock
                            size: 12
                            color: parent.tone
                        }
                        Figure {
                            text: entry.message.activity
                            color: parent.tone
                            font.pixelSize: Theme.detailSize
                            lineHeight: 1.1
                        }
                    }
                }
                RewardLine {
                    width: parent.width
                    visible: entry.message.gifts.length
                    topPadding: Theme.tiny
                    named: true
                    silent: true
                    rewards: entry.message.gifts
                }
                MessageFigures {
                    width: parent.width
                    figures: table.rows.length ? [] : entry.message.figures
                    bright: entry.message.unread
                }
                FoundStrip {
                    readonly property ListView list: entry.ListView.view
                    width: parent.width
                    found: entry.message.found
                    inSight: list && entry.y + entry.height > list.contentY && entry.y < list.contentY + list.height
                }
                MessageTable {
                    id: table
                    width: Math.min(parent.width, Theme.drawerWidth * Theme.textScale)
                    topPadding: Theme.small
                    rows: entry.unfolded ? entry.message.table : []
                    ink: entry.ink
                    size: Theme.detailSize
                }
            }
        }
    }
    Rectangle {
        anchors {
            left: parent.left
            leftMargin: entry.edge + 22
            right: parent.right
            rightMargin: entry.edge
            bottom: parent.bottom
        }
        height: 1
        color: Theme.hairline
    }
}
