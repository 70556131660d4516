import QtQuick
import Zorna.Kit
import Zorna.Lists
import Zorna.Notes

NotesPanel {
    id: view

    readonly property real edge: Theme.edgeOf(width, 1.2)

    list: notes
    deleteButton: remove

    Shade {}
    LoadedList {
        id: notes
        anchors { left: parent.left; right: parent.right; top: parent.top; bottom: foot.top; bottomMargin: Theme.small }
        visible: !view.editing
        clip: true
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

        Row {
            width: parent.width
            visible: !view.choosing
            spacing: Theme.medium
            TextButton {
                id: choose
                width: (parent.width - parent.spacing) / 3
                visible: view.filled
                role: TextButton.Role.Neutral
                textKey: "Notes.Choose"
                onClicked: view.Choose()
            }
            TextButton {
                id: write
                width: view.filled ? (parent.width - parent.spacing) * 2 / 3 : parent.width
                role: TextButton.Role.Main
                textKey: "Notes.New"
                onClicked: view.WriteNew()
            }
        }
        Row {
            width: parent.width
            visible: view.choosing
            spacing: Theme.medium
            TextButton {
                width: (parent.width - 2 * parent.spacing) * 0.34
                role: TextButton.Role.Neutral
                textKey: "Generic.Cancel"
                onClicked: view.EndChoice()
            }
            TextButton {
                width: (parent.width - 2 * parent.spacing) * 0.24
                textKey: "Notes.All"
                onClicked: view.ChooseAll()
            }
            TextButton {
                id: remove
                width: (parent.width - 2 * parent.spacing) * 0.42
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
