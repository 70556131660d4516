import QtQuick
import Zorna.Cells
import Zorna.Choices
import Zorna.Inputs
import Zorna.Kit
import Zorna.Lists
import Zorna.Presets
import Zorna.Scrolling

FleetPresetsEdit {
    id: view

    readonly property real edge: Theme.edgeOfRows(view)

    nameInput: name
    speedDropdown: speed
    holdingTimeDropdown: stay
    saveButton: save
    scroll: scroll
    row: AmountRow { width: ships.cell }
    rows: ships

    BoundedScrollRect {
        id: scroll
        anchors { fill: parent; bottomMargin: dock.space }
        clip: true
        ScrollBar {}
        // All names are written in one size.
        content: UnifiedTextGroup {
            width: scroll.width
            height: rows.height

            Column {
                id: rows
                x: view.edge
                width: parent.width - 2 * view.edge
                topPadding: Theme.small
                bottomPadding: Theme.large

                InputFieldScript {
                    id: name
                    readonly property bool aside: true
                    width: parent.width
                    labelKey: "FleetPresetEdit.Name"
                }
                Item { width: 1; height: Theme.medium }
                AmountGrid { id: ships; width: parent.width }
            }
        }
    }
    Dock {
        id: dock
        widest: rows.width
        Row {
            width: parent.width
            visible: view.isExpedition
            spacing: Theme.medium
            DataDropdown { id: speed; width: (parent.width - parent.spacing) / 2; headlineKey: "FleetPresetEdit.Speed" }
            DataDropdown { id: stay; width: (parent.width - parent.spacing) / 2; headlineKey: "FleetPresetEdit.Stay" }
        }
        WaitableButton { id: save; width: parent.width; textKey: "FleetPresetEdit.Save"; onClicked: view.Save() }
    }
}
