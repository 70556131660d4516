import QtQuick
import Zorna.Kit
import Zorna.Lists
import Zorna.Navigation
import Zorna.Notes

NotesPanel {
    id: view

    readonly property real edge: Theme.edgeOf(width, 1.2)

    list: notes
    deleteButton: remove

    Shade {}
    Caption {
        id: title
        x: Math.max(view.edge, Theme.huge)
        width: parent.width - 2 * x
        topPadding: Theme.medium
        bottomPadding: Theme.tiny
        visible: !view.editing
        textKey: "LOCA_NETWORK_MY_NOTICES"
    }
    LoadedList {
        id: notes
        anchors { left: parent.left; right: parent.right; top: title.bottom; bottom: foot.top }
        anchors.bottomMargin: Theme.small
        visible: !view.editing
        clip: true
        loadsOnlyWhenAsked: true
        model: view.rows
        delegate: NoteListEntry {
            width: view.width
            edge: Math.max(view.edge, Theme.huge)
            note: entry
            choosing: view.choosing
            onClicked: view.Press(index)
            onHeld: view.Hold(index)
        }
        emptySign: Glyphs.note
        emptyTitleKey: "Notes.Empty"
        emptyTextKey: "Notes.Begin"
    }
    Item {
        id: foot
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.large }
        width: parent.width - 2 * view.edge
        height: write.height
        visible: !view.editing

        ButtonRow {
            width: parent.width
            visible: !view.choosing
            spacing: Theme.medium
            slack: Theme.huge
            inLine: true
            TextButton {
                id: choose
                visible: view.filled
                role: TextButton.Role.Neutral
                textKey: "Notes.Choose"
                onClicked: view.Choose()
            }
            TextButton {
                id: write
                role: TextButton.Role.Main
                textKey: "Notes.New"
                onClicked: view.WriteNew()
            }
        }
        ButtonRow {
            width: parent.width
            visible: view.choosing
            spacing: Theme.medium
            slack: Theme.huge
            inLine: true
            TextButton {
                role: TextButton.Role.Neutral
                textKey: "Generic.Cancel"
                onClicked: view.EndChoice()
            }
            TextButton {
                textKey: "Notes.All"
                onClicked: view.ChooseAll()
            }
            TextButton {
                id: remove
                role: TextButton.Role.Destructive
                textKey: "Notes.Delete"
                reasonKey: "Reason.ChooseNotes"
                onClicked: view.Delete()
            }
        }
    }
    UpdateNotesDisplay {
        anchors.fill: parent
        visible: view.editing
        edge: Math.max(view.edge, Theme.huge)
    }
}
