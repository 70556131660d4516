import QtQuick
import Zorna.Book
import Zorna.Kit
import Zorna.Marks

// Tiles of one height, as many in a row as have room for their names.
Grid {
    id: tiles

    // `UnitFace` each.
    property alias model: all.model
    property real tallest: 0
    signal chosen(int place)

    readonly property real cell: (width - (columns - 1) * spacing) / columns

    columns: Math.max(2, Math.floor(width / (108 * Math.max(1, Theme.textScale))))
    spacing: Theme.small

    Repeater {
        id: all
        BookTile {
            width: tiles.cell
            height: Math.max(implicitHeight, tiles.tallest)
            sprite: modelData.sprite
            name: modelData.name
            onImplicitHeightChanged: tiles.tallest = Math.max(tiles.tallest, implicitHeight)
            onClicked: tiles.chosen(index)
            ActionHighlighter { technology: modelData.id; actions: ["visit_tech_tree"] }
        }
    }
}
