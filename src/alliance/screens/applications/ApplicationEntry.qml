import QtQuick
import Zorna.Alliance
import Zorna.Cells
import Zorna.Kit
import Zorna.Navigation

// Somebody who waits for an answer: open with all that he writes and the answers, closed with its beginning.
Item {
    id: entry

    property applicationFace application
    signal opened
    signal accepted
    signal rejected
    signal reported

    implicitHeight: application.open ? card.height + Theme.medium : closed.height

    component Head: Item {
        property alias label: who.label
        width: parent.width
        height: who.height
        PersonName {
            id: who
            width: date.x - Theme.small
            person: entry.application.person
            linked: entry.application.open
        }
        Figure {
            id: date
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            text: entry.application.date
            color: Theme.label
            font.pixelSize: Theme.detailSize
        }
    }

    Card {
        id: card
        width: parent.width
        height: all.height + 2 * Theme.large
        visible: entry.application.open

        Column {
            id: all
            x: Theme.large
            y: Theme.large
            width: parent.width - 2 * x
            spacing: Theme.medium

            Head { label.font.pixelSize: Theme.dialogTitleSize }
            WrittenText { width: parent.width; visible: written; written: entry.application.text }
            Row {
                id: answers

                readonly property real room: width - (report.visible ? report.width + spacing : 0)

                width: parent.width
                topPadding: Theme.small
                spacing: Theme.small

                IconButton {
                    id: report
                    visible: entry.application.canReport
                    height: accept.height
                    background: "transparent"
                    color: Theme.label
                    glyph: Glyphs.flag
                    nameKey: "Alliance.Applications.Report"
                    Accessible.name: name + ", " + entry.application.person.name
                    interactable: !entry.application.busy
                    onClicked: entry.reported()
                }
                TextButton {
                    width: (answers.room - answers.spacing) * 0.4
                    visible: entry.application.canReject
                    role: TextButton.Role.Destructive
                    textKey: "Alliance.Applications.Reject"
                    Accessible.name: text + ", " + entry.application.person.name
                    interactable: !entry.application.busy
                    onClicked: entry.rejected()
                }
                TextButton {
                    id: accept
                    width: (answers.room - answers.spacing) * 0.6
                    visible: entry.application.canAccept
                    role: TextButton.Role.Main
                    textKey: "Alliance.Applications.Accept"
                    Accessible.name: text + ", " + entry.application.person.name
                    busy: entry.application.busy
                    onClicked: entry.accepted()
                }
            }
        }
    }
    Pressable {
        id: closed
        x: Theme.large
        width: parent.width - 2 * x
        height: texts.height + 2 * 14
        visible: !entry.application.open
        Accessible.name: [entry.application.person.name, entry.application.date, preview.text].join(", ")
        onClicked: entry.opened()

        FocusRing {}
        Column {
            id: texts
            y: 14
            width: parent.width
            spacing: 6
            Head {}
            Label {
                id: preview
                width: parent.width
                text: entry.application.preview
                color: Theme.label
                font.pixelSize: Theme.detailSize
                lineHeight: 1.1
                elide: Text.ElideRight
                maximumLineCount: 2
            }
        }
        Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: 1; color: Theme.hairline }
    }
}
