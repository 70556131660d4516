import QtQuick
import Zorna.Kit
import Zorna.Lists
import Zorna.Marks
import Zorna.Movements

// The fleets under way in the sheet, and below them the way to send another one.
FleetOverview {
    id: view

    readonly property real edge: Theme.edgeOf(width, 1.2)
    // A half open sheet has no room for more than an unfolded fleet, and that of a small phone none for more than a
    // folded one: the button then comes after the last fleet.
    readonly property bool isButtonInList: list.filled && height < (unfolded ? 360 : 260) * Theme.textScale

    list: list
    sendFleetButton: send
    fleetSlots: slots

    FleetsAndExpeditionsHeader {
        id: slots
        anchors { left: parent.left; right: parent.right; leftMargin: view.edge; rightMargin: view.edge }
    }
    LoadedList {
        id: list
        anchors { left: parent.left; right: parent.right; top: slots.bottom; bottom: parent.bottom; bottomMargin: view.isButtonInList ? 0 : end.height }
        clip: true
        model: view.rows
        delegate: view.inCards ? card : line
        rows.spacing: view.inCards ? Theme.small : 0
        rows.footer: Item { width: view.width; height: view.isButtonInList ? end.height : 0 }
        emptySign: Glyphs.planet
        emptyTitleKey: "Fleets.Empty.Title"
        emptyTextKey: "Fleets.Empty.Text"
    }
    Component {
        id: card
        SendFleetEntry { panel: view; position: index; x: view.edge; width: view.width - 2 * view.edge }
    }
    Component {
        id: line
        SendFleetEntrySlim { panel: view; position: index; edge: view.edge; width: view.width }
    }
    Item {
        id: end
        parent: view.isButtonInList ? list.rows.footerItem : view
        anchors.bottom: parent ? parent.bottom : undefined
        width: view.width
        height: send.height + Theme.small + Theme.medium

        TextButton {
            id: send
            anchors { left: parent.left; right: parent.right; top: parent.top; leftMargin: view.edge; rightMargin: view.edge; topMargin: Theme.small }
            role: TextButton.Role.Main
            textKey: "Fleets.Send"
            reasonKey: "Reason.NoShips"
            ActionHighlighter { actions: ["send_fleet"] }
        }
    }
}
