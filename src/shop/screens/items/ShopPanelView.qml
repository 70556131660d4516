import QtQuick
import Zorna.Kit
import Zorna.Lists
import Zorna.Offers
import Zorna.Shop

ShopPanel {
    id: view

    readonly property real edge: Theme.edgeOf(width, 1.4)
    readonly property bool isLow: Theme.isOnItsSide(view)

    columns: Math.max(2, Math.floor((width - 2 * edge + Theme.medium)
        / ((isLow ? 170 : 105) * Math.max(1, Theme.textScale) + Theme.medium)))
    list: list
    description: description
    filters: filters
    search: tools.search

    Shade { factor: 1.4 }
    ItemTools { id: tools; x: view.edge; y: Theme.small; width: view.width - 2 * x; onStoreAsked: view.GoToStore() }
    // Stands above the first row. While the player looks for a name, it is away.
    Column {
        id: head
        parent: list.rows.headerItem
        width: view.width
        topPadding: Theme.large
        bottomPadding: Theme.medium
        spacing: Theme.medium
        TopDeals {
            width: parent.width
            margin: view.edge
            flat: view.isLow
            visible: items.length > 0 && !view.searching
            items: view.topDeals
            onChosen: item => description.Show(item)
        }
        FilterGroup {
            id: filters
            width: parent.width
            margin: view.edge
            visible: choices.length > 1 && !view.searching
            search: tools.search
        }
    }
    LoadedList {
        id: list
        loadsOnlyWhenAsked: true
        quiet: true
        anchors { left: parent.left; right: parent.right; top: tools.bottom; bottom: parent.bottom }
        clip: true
        emptySign: Glyphs.shop
        emptyTitleKey: view.searching ? "Shop.NothingFound" : "Shop.Empty"
        rows.header: Item {
            width: list.width
            height: head.height
            onHeightChanged: Qt.callLater(list.SetNormalizedPosition, 1, 1)
        }
        model: view.rows
        delegate: Row {
            id: row
            readonly property var tiles: entry
            width: list.width - 2 * view.edge
            transform: Translate { x: view.edge }
            bottomPadding: Theme.large
            spacing: Theme.medium
            Repeater {
                model: view.columns
                ItemTile {
                    width: (row.width - (view.columns - 1) * row.spacing) / view.columns
                    visible: index < row.tiles.length
                    flat: view.isLow
                    item: row.tiles[Math.min(index, row.tiles.length - 1)]
                    onClicked: description.Show(item.id)
                }
            }
        }
    }
    ItemDescription { id: description; anchors.fill: parent }
}
