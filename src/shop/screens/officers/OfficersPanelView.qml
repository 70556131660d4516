import QtQuick
import Zorna.Kit
import Zorna.Lists
import Zorna.Officers

OfficersPanel {
    id: view

    readonly property real edge: Theme.edgeOf(width, 1.4)
    // The least width of a tile. As many tiles as fit stand beside each other, the same number in each line. A phone on
    // its side has all of them in one.
    readonly property real narrowest: (list.height < 0.6 * Theme.lowWindow ? 115 : 170) * Theme.textScale
    readonly property int most: Math.max(2, Math.floor((width - 2 * edge) / narrowest))
    readonly property int columns: Math.ceil(officers.length / Math.max(1, Math.ceil(officers.length / most)))

    list: list

    LoadedList {
        id: list
        loadsOnlyWhenAsked: true
        quiet: true
        anchors.fill: parent
        clip: true
        emptySign: Glyphs.shop
        emptyTitleKey: "Shop.NoOfficers"
        model: view.officers.length > 0 ? 1 : 0
        delegate: Grid {
            id: grid
            readonly property int lines: Math.ceil(view.officers.length / view.columns)
            // All of them stand in the middle where there is room.
            readonly property real spare: list.height - lines * (tileHeight + rowSpacing) + rowSpacing
            property real tileHeight: 0
            width: list.width - 2 * view.edge
            transform: Translate { x: view.edge }
            topPadding: Math.max(Theme.large, spare / 2)
            bottomPadding: Theme.huge
            columns: view.columns
            rowSpacing: Math.max(Theme.huge, Math.min(36, list.height / 20))

            Repeater {
                model: view.officers
                OfficerTile {
                    width: grid.width / view.columns
                    size: Math.min(104, width * 0.62)
                    officer: modelData
                    onClicked: information.Show(modelData.id)
                    onHeightChanged: grid.tileHeight = height
                }
            }
        }
    }
    OfficerInformation { id: information; anchors.fill: parent }
}
