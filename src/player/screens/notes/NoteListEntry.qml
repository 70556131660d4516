import QtQuick
import Zorna.Kit
import Zorna.Notes
import Zorna.Scrolling

// A note with its priority as sign and colour. While notes are being chosen, it shows whether this one is.
Holdable {
    id: row

    property noteFace note
    property real edge: Theme.huge
    property bool choosing: false
    readonly property color ink: [Theme.chosen, Theme.warning, Theme.label][note.priority] ?? Theme.label

    implicitHeight: Math.max(72, 5 * Theme.textSize)
    Accessible.role: choosing ? Accessible.CheckBox : Accessible.Button
    Accessible.checkable: choosing
    Accessible.checked: note.chosen
    Accessible.name: [subject.text, note.draft ? unsaved.text : "", text.text,
        note.priorityName].filter(Boolean).join(", ")

    component Line: Label {
        width: parent.width
        lineHeight: 1
        wrapMode: Text.NoWrap
        elide: Text.ElideRight
        maximumLineCount: 1
    }

    Rectangle {
        anchors {
            fill: parent
            leftMargin: row.edge - Theme.medium
            rightMargin: row.edge - Theme.medium
            topMargin: -1
            bottomMargin: 2
        }
        visible: row.note.chosen || row.pressed || row.hovered
        radius: Theme.cardRadius
        color: row.note.chosen ? Theme.plainFace : Theme.hoverLight
    }
    FocusRing { anchors { leftMargin: row.edge - Theme.medium; rightMargin: row.edge - Theme.medium } }
    Rectangle {
        id: sign
        x: row.edge
        anchors.verticalCenter: parent.verticalCenter
        width: 40; height: 40; radius: 20
        color: Qt.alpha(row.ink, 0.14)
        Icon {
            anchors.centerIn: parent
            visible: !row.note.busy
            glyph: [Glyphs.note, Glyphs.exclamation, Glyphs.clock][row.note.priority] ?? Glyphs.note
            size: 17
            color: row.ink
        }
        BusyDots { anchors.centerIn: parent; visible: row.note.busy; width: 24; height: 24; color: Theme.label }
    }
    Rectangle {
        id: mark
        anchors { right: parent.right; rightMargin: row.edge; verticalCenter: parent.verticalCenter }
        visible: row.choosing
        width: 24; height: 24; radius: 12
        color: row.note.chosen ? Theme.chosen : "transparent"
        border { width: row.note.chosen ? 0 : 2; color: Theme.grip }
        Icon {
            anchors.centerIn: parent
            visible: row.note.chosen
            glyph: Glyphs.check
            size: 13
            color: Theme.onBright
        }
    }
    Column {
        id: words
        anchors {
            left: sign.right
            leftMargin: 14
            right: parent.right
            rightMargin: row.edge + (row.choosing ? 40 : 0)
            verticalCenter: parent.verticalCenter
        }
        spacing: 6

        Line {
            id: subject
            text: row.note.subject || nameless.text
            color: row.note.priority === 2 ? Theme.text : Theme.heading
            font.weight: Font.DemiBold
        }
        Row {
            width: parent.width
            visible: row.note.draft || row.note.text
            spacing: 6
            Label {
                id: unsaved
                visible: row.note.draft
                textKey: "Notes.Unsaved"
                color: Theme.warning
                font.pixelSize: Theme.detailSize
                lineHeight: 1
                wrapMode: Text.NoWrap
            }
            Line {
                id: text
                width: parent.width - (unsaved.visible ? unsaved.width + 6 : 0)
                text: row.note.text
                color: Theme.label
                font.pixelSize: Theme.detailSize
            }
        }
        Label { id: nameless; visible: false; textKey: "Notes.Nameless" }
    }
    Rectangle {
        anchors { left: words.left; right: parent.right; rightMargin: row.edge; bottom: parent.bottom }
        visible: !row.note.chosen
        height: 1
        color: Theme.hairline
    }
}
