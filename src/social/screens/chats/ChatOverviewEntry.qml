import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Social

// A conversation: with whom, what was written last, and how much of it is new.
Pressable {
    id: row

    property chatFace chat
    property real edge: Theme.large
    readonly property bool isNew: chat.unread > 0

    implicitHeight: Math.max(76, 5 * Theme.textSize)
    Accessible.name: [chat.name, chat.tag, badge.words, chat.sender, preview.text,
        chat.date].filter(Boolean).join(", ")

    Rectangle {
        anchors {
            fill: parent
            leftMargin: row.edge - Theme.small
            rightMargin: row.edge - Theme.small
            topMargin: 2
            bottomMargin: 2
        }
        visible: row.pressed || row.hovered
        radius: Theme.cardRadius
        color: Theme.hoverLight
    }
    FocusRing { anchors { leftMargin: row.edge - Theme.small; rightMargin: row.edge - Theme.small } }
    SignCircle { id: sign; x: row.edge; anchors.verticalCenter: parent.verticalCenter; sprite: row.chat.sprite }

    Item {
        id: texts
        anchors {
            left: sign.right
            leftMargin: Theme.large
            right: parent.right
            rightMargin: row.edge
            verticalCenter: parent.verticalCenter
        }
        height: title.height + preview.height + Theme.small

        component Line: Label { wrapMode: Text.NoWrap; elide: Text.ElideRight; maximumLineCount: 1; lineHeight: 1 }

        NameText {
            id: title
            room: date.x - Theme.small - (flag.visible ? flag.width + 6 : 0)
            line: texts.width
            text: row.chat.name
            color: Theme.heading
        }
        Sprite {
            id: flag
            anchors { left: title.right; leftMargin: 6; verticalCenter: title.verticalCenter }
            visible: name
            name: row.chat.flag
            size: 16
        }
        Line {
            id: tag
            anchors { left: flag.visible ? flag.right : title.right; leftMargin: 6; baseline: title.baseline }
            visible: x + width + Theme.small < date.x
            text: row.chat.tag
            color: Theme.label
        }
        Figure {
            id: date
            anchors { right: parent.right; baseline: title.baseline }
            text: row.chat.date
            color: row.isNew ? Theme.chosen : Theme.label
            font.pixelSize: Theme.detailSize
        }
        Line {
            id: sender
            anchors.baseline: preview.baseline
            width: Math.min(implicitWidth, parent.width * 0.4)
            text: row.chat.sender
            color: Theme.text
            font { pixelSize: Theme.detailSize; weight: Font.Medium }
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: 10
        }
        Sprite {
            id: senderFlag
            anchors { left: sender.right; leftMargin: 4; verticalCenter: sender.verticalCenter }
            visible: name
            name: row.chat.senderFlag
            size: 14
        }
        Line {
            id: preview
            anchors {
                left: senderFlag.visible ? senderFlag.right : sender.right
                leftMargin: sender.text ? 6 : 0
                right: badge.visible ? badge.left : parent.right
                rightMargin: badge.visible ? Theme.small : 0
                bottom: parent.bottom
            }
            text: row.chat.text
            color: row.isNew ? Theme.text : Theme.label
            font.pixelSize: Theme.detailSize
        }
        UnreadBadge {
            id: badge
            anchors { right: parent.right; verticalCenter: preview.verticalCenter }
            count: row.chat.unread
        }
    }
    Rectangle {
        anchors { left: texts.left; right: texts.right; bottom: parent.bottom }
        height: 1
        color: Theme.hairline
        opacity: 0.7
    }
}
