import QtQuick
import Zorna.Cells
import Zorna.Construction
import Zorna.Marks

// The tile of a technology among the others.
ConstructionItemBase {
    id: item

    implicitWidth: 64
    implicitHeight: tile.implicitHeight
    button: tile
    isMarked: mark.marks

    TechnologyTile {
        id: tile
        anchors.fill: parent
        technology: item.technology
        build: item.build
        otherShipyard: item.otherShipyard
        chosen: item.isChosen

        RefreshMark { active: tile.running && item.isRefreshing }
        ActionHighlighter {
            id: mark
            technology: item.technologyId
            actions: ["build_technology", "demolish_technology", "modify_resource_settings"]
            active: !item.isChosen
        }
    }
}
