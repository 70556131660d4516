import QtQuick
import Zorna.Kit
import Zorna.Lists
import Zorna.Offers
import Zorna.Shop

ShopPanel {
    id: view

    readonly property real edge: Theme.edgeOf(width, 1.4)
    readonly property int columns: Math.max(2, Math.floor((width - 2 * edge + Theme.medium) / (110 * Math.max(1, Theme.textScale) + Theme.medium)))

    list: list
    description: description

    Shade {}
    LoadedList {
        id: list
        anchors { fill: parent; leftMargin: view.edge; rightMargin: view.edge }
        clip: true
        emptySign: Glyphs.shop
        emptyTitleKey: "Shop.Empty"
        // As many tiles as there are in sight.
        model: Math.ceil(view.items.length / view.columns)
        delegate: Row {
            id: row
            readonly property int line: index
            width: list.width
            bottomPadding: Theme.large
            spacing: Theme.medium
            Repeater {
                model: view.columns
                ItemTile {
                    readonly property int place: row.line * view.columns + index
                    width: (row.width - (view.columns - 1) * row.spacing) / view.columns
                    visible: place < view.items.length
                    item: view.items[Math.min(place, view.items.length - 1)]
                    onClicked: description.Show(item.id)
                }
            }
        }
    }
    ItemDescription { id: description; anchors.fill: parent }
}
