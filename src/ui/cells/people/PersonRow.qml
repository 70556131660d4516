import QtQuick
import Zorna.Cells
import Zorna.Kit

// A player in a list: who he is, a line about him, how he ranks, and at the end what can be done with him.
Item {
    id: row

    property alias person: who.person
    // A text in place of the player's alliance and status.
    property alias detail: detail.text
    property alias position: position.text
    // What stands before the name: `Presence {}`, a `Portrait`.
    property alias face: face.data
    default property alias tools: tools.data
    // This is the player who looks at the list.
    property bool own: false
    property bool last: false

    implicitWidth: 320
    implicitHeight: Math.max(60, texts.height + Theme.huge)
    Accessible.role: Accessible.ListItem
    Accessible.name: [person.name, person.presence, person.tag, person.status, person.rankName,
        detail.text, person.standing].filter(Boolean).join(", ")

    Rectangle {
        anchors { fill: parent; leftMargin: -Theme.small; rightMargin: -Theme.small }
        visible: row.own
        radius: Theme.cardRadius
        color: Theme.plainFace
        border { width: 1; color: Theme.chosen }
    }
    Row {
        id: face
        anchors.verticalCenter: parent.verticalCenter
        rightPadding: children.length ? Theme.medium : 0
    }
    Column {
        id: texts
        anchors {
            left: face.right
            right: position.left
            rightMargin: Theme.small
            verticalCenter: parent.verticalCenter
        }
        spacing: 5

        PersonName {
            id: who
            width: parent.width
            // The name leaves the same room for a place in the ranking, whatever this player's own needs.
            line: tools.x - texts.x - 4 * Theme.detailSize
            tagged: detail.text
            mayWrap: true
        }
        Row {
            width: parent.width
            visible: !detail.text && (tag.text || status.text)
            spacing: 6

            Figure {
                id: tag
                width: Math.min(implicitWidth, parent.width * (status.text ? 0.6 : 1))
                text: who.person.tag ? "[" + who.person.tag + "]" : ""
                visible: text
                color: who.person.ally ? Theme.good : Theme.label
                font { family: Theme.fontFamily; pixelSize: Theme.detailSize }
            }
            Label {
                id: status
                width: parent.width - (tag.text ? tag.width + parent.spacing : 0)
                text: who.person.status
                color: Theme[who.person.tone]
                font.pixelSize: Theme.detailSize
                lineHeight: 1
            }
        }
        Label {
            id: detail
            width: parent.width
            visible: text
            color: Theme.label
            font { family: Theme.figuresFamily; pixelSize: Theme.detailSize }
            lineHeight: 1.1
        }
    }
    Figure {
        id: position
        anchors { right: tools.left; rightMargin: Theme.tiny; verticalCenter: parent.verticalCenter }
        text: who.person.position
        color: Theme.label
        font.pixelSize: Theme.detailSize
    }
    Row { id: tools; anchors { right: parent.right; verticalCenter: parent.verticalCenter } }
    Rectangle {
        anchors { left: texts.left; right: parent.right; bottom: parent.bottom }
        visible: !row.last && !row.own
        height: 1
        color: Theme.hairline
    }
}
