import QtQuick
import Zorna.Cells
import Zorna.Dispatch
import Zorna.Kit
import Zorna.Marks

ShipsBase {
    id: ships

    implicitHeight: inGrid ? grid.height : column.height
    lines: column
    tiles: grid
    line: AmountRow {
        id: line
        width: column.cell
        ActionHighlighter { parent: line; ship: line.itemId; active: !line.isChosen }
    }
    tile: ShipItem {
        id: tile
        width: grid.tileWidth
        ActionHighlighter { parent: tile; ship: tile.itemId; active: !tile.isChosen }
    }

    // All names are written in one size.
    UnifiedTextGroup {
        width: parent.width
        height: column.height
        visible: !ships.inGrid
        AmountGrid { id: column; width: parent.width }
    }
    Flow {
        id: grid

        readonly property int inRow: Math.max(3, Math.floor(width / (84 * Theme.textScale)))
        readonly property real tileWidth: Math.floor((width - (inRow - 1) * spacing) / inRow)

        width: parent.width
        visible: ships.inGrid
        spacing: Theme.small
    }
}
