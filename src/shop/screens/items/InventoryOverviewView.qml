import QtQuick
import Zorna.Kit
import Zorna.Lists
import Zorna.Shop

InventoryOverview {
    id: view

    readonly property real edge: Theme.edgeOf(width)

    list: list
    description: description
    filters: filters
    search: tools.search

    Shade {}
    ItemTools { id: tools; x: view.edge; y: Theme.small; width: view.width - 2 * x; onStoreAsked: view.GoToStore() }
    FilterGroup {
        id: filters
        anchors { left: parent.left; right: parent.right; top: tools.bottom; topMargin: Theme.small }
        height: visible ? implicitHeight : 0
        margin: view.edge
        visible: choices.length > 1 && !view.searching
        search: tools.search
    }
    LoadedList {
        id: list
        loadsOnlyWhenAsked: true
        quiet: true
        anchors { left: parent.left; right: parent.right; top: filters.bottom; bottom: parent.bottom }
        clip: true
        emptySign: Glyphs.inventory
        emptyTitleKey: view.searching ? "Shop.NothingFound" : "Inventory.Empty"
        emptyWayKey: view.searching ? "" : "BottomPanel.Shop"
        onEmptyWayChosen: view.GoToShop()
        model: view.rows
        delegate: InventoryRow {
            width: list.width - 2 * view.edge
            transform: Translate { x: view.edge }
            item: entry
            onClicked: description.Show(item.id)
        }
    }
    ItemDescription { id: description; anchors.fill: parent }
}
