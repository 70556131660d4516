import QtQuick
import Zorna.Kit
import Zorna.Lists
import Zorna.Movements

// The fleets under way in the sheet, and below them the way to send another one.
FleetOverview {
    id: view

    readonly property real edge: Math.max(Theme.large, (width - Theme.readableWidth * 1.2) / 2)

    list: list
    sendFleetButton: send
    fleetSlots: slots

    FleetSlots {
        id: slots
        anchors { left: parent.left; right: parent.right; leftMargin: view.edge; rightMargin: view.edge }
    }
    LoadedList {
        id: list
        anchors { left: parent.left; right: parent.right; top: slots.bottom; bottom: send.top; bottomMargin: Theme.small }
        clip: true
        model: view.rows
        delegate: view.inCards ? card : line
        rows.spacing: view.inCards ? Theme.small : 0
        emptySign: Glyphs.planet
        emptyTitleKey: "Fleets.Empty.Title"
        emptyTextKey: "Fleets.Empty.Text"
    }
    Component {
        id: card
        FleetCard { panel: view; position: index; x: view.edge; width: view.width - 2 * view.edge }
    }
    Component {
        id: line
        FleetLine { panel: view; position: index; edge: view.edge; width: view.width }
    }
    TextButton {
        id: send
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; leftMargin: view.edge; rightMargin: view.edge; bottomMargin: Theme.medium }
        role: TextButton.Role.Main
        textKey: "Fleets.Send"
    }
}
