import QtQuick
import Zorna.Kit
import Zorna.Lists
import Zorna.Presets

FleetPresetsPanel {
    id: view

    readonly property real edge: Theme.edgeOf(width)

    list: list
    createNewPresetButton: create

    Shade {}
    LoadedList {
        id: list
        loadsOnlyWhenAsked: true
        anchors { fill: parent; topMargin: Theme.small; bottomMargin: dock.space }
        clip: true
        model: view.rows
        delegate: FleetPresetItem {
            width: view.width - 2 * view.edge
            transform: Translate { x: view.edge }
            preset: entry
            last: index === list.rows.count - 1
            onEdited: view.Edit(index)
            onAsked: view.ShowDetails(index)
            onDeleted: view.Delete(index)
        }
        emptySign: Glyphs.bookmark
        emptyTitleKey: "FleetPresets.Empty.Title"
        emptyTextKey: "FleetPresets.Empty.Text"
    }
    Dock {
        id: dock
        TextButton {
            id: create
            width: parent.width
            role: TextButton.Role.Main
            textKey: "FleetPresets.New"
            reasonKey: "Reason.PresetsFull"
            onClicked: view.CreateNew()
        }
    }
}
