import QtQuick
import Zorna.Cells
import Zorna.Kit
import Zorna.Lists
import Zorna.Navigation
import Zorna.Social

// A request with what can be done about it. Reporting it comes in when the card is drawn to the left.
SlideRow {
    id: row

    property peopleRowFace shown
    property real edge: Theme.large
    signal accepted
    signal declined
    signal withdrawn
    signal reported

    height: card.height + Theme.medium
    margin: edge
    horizontal: shown.canReport
    actions: SlideAction {
        glyph: Glyphs.flag
        destructive: true
        interactable: !row.shown.busy
        textKey: "Chat.Report"
        onClicked: { row.open = false; row.reported() }
    }

    Card {
        id: card
        x: row.edge
        width: parent.width - 2 * x
        height: texts.height + 2 * Theme.large

        Column {
            id: texts
            x: Theme.large
            y: Theme.large
            width: parent.width - 2 * x
            spacing: Theme.medium

            Item {
                width: parent.width
                height: who.height
                Accessible.role: Accessible.ListItem
                Accessible.name: [who.person.name, who.person.tag, who.person.status, who.person.rankName,
                    who.person.standing].filter(Boolean).join(", ")
                Accessible.checkable: row.open
                Accessible.checked: row.open
                Accessible.onPressAction: row.open = row.horizontal && !row.open
                PersonName {
                    id: who
                    width: parent.width - place.width - Theme.small
                    person: row.shown.person
                    tagged: true
                    mayWrap: true
                }
                Figure {
                    id: place
                    anchors { right: parent.right; verticalCenter: who.verticalCenter }
                    text: row.shown.person.position
                    color: Theme.label
                    font.pixelSize: Theme.detailSize
                }
            }
            Figure { visible: text; text: row.shown.date; color: Theme.label; font.pixelSize: Theme.detailSize }
            WrittenText { width: parent.width; visible: written; written: row.shown.text; size: Theme.detailSize }
            ButtonRow {
                width: parent.width
                height: implicitHeight
                spacing: Theme.small
                slack: Theme.huge
                inLine: true

                TextButton {
                    visible: row.shown.canAccept
                    role: TextButton.Role.Main
                    busy: row.shown.busy
                    textKey: "Buddy.Accept"
                    Accessible.name: text + ", " + who.person.name
                    onClicked: row.accepted()
                }
                TextButton {
                    visible: row.shown.canDecline
                    role: TextButton.Role.Neutral
                    busy: row.shown.busy
                    textKey: "Buddy.Decline"
                    Accessible.name: text + ", " + who.person.name
                    onClicked: row.declined()
                }
                TextButton {
                    visible: row.shown.canWithdraw
                    role: TextButton.Role.Neutral
                    busy: row.shown.busy
                    textKey: "Buddy.Withdraw"
                    Accessible.name: text + ", " + who.person.name
                    onClicked: row.withdrawn()
                }
            }
        }
    }
}
