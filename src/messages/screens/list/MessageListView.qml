import QtQuick
import Zorna.Kit
import Zorna.Lists
import Zorna.Messages

MessageList {
    id: view

    readonly property real edge: Math.max(0, (width - Theme.readableWidth * 1.2) / 2)

    list: list
    pager: pager

    Shade {}
    LoadedList {
        id: list
        loadsOnlyWhenAsked: true
        quiet: true
        anchors { fill: parent; bottomMargin: dock.space }
        clip: true
        model: view.rows
        delegate: MessageRow { panel: view; trashed: view.trashed; position: index; width: view.width; edge: view.edge }
        emptySign: view.trashed ? Glyphs.trash : Glyphs.messageOpen
        emptyTitleKey: view.trashed ? "Messages.Trash.Empty.Title" : "Messages.Empty.Title"
        emptyTextKey: view.trashed ? "" : "Messages.Empty.Text"
    }
    Dock {
        id: dock
        Item {
            width: parent.width
            height: Theme.touch
            Pagination { id: pager; anchors { left: parent.left; right: more.left } }
            IconButton {
                id: more
                anchors.right: parent.right
                glyph: menu.open ? Glyphs.close : Glyphs.more
                color: menu.open ? Theme.chosen : Theme.text
                background: "transparent"
                nameKey: "Generic.Menu"
            }
        }
    }
    MoreMenu {
        id: menu
        button: more
        MoreEntry {
            glyph: view.trashed ? Glyphs.message : Glyphs.trash
            textKey: view.trashed ? "Messages.ShowMessages" : "Messages.ShowTrash"
            onClicked: view.ToggleTrash()
        }
        MoreEntry {
            visible: view.trashed
            glyph: Glyphs.undo
            textKey: "Messages.RestorePage"
            onClicked: view.RestorePage()
        }
        MoreEntry {
            glyph: Glyphs.trash
            ink: Theme.hostileText
            textKey: view.trashed ? "Generic.Trash.EmptyTrashAction" : "Messages.DeleteAllMessages"
            onClicked: view.TrashPage()
        }
    }
}
