import QtQuick
import Zorna.Cells
import Zorna.Construction
import Zorna.Kit
import Zorna.Marks

ConstructionUnlockItemBase {
    id: need

    implicitHeight: row.implicitHeight
    Accessible.name: row.Accessible.name
    reasonKey: "LOCA_BUILDLIST_MSG_LIST_PLANET"

    RequirementRow {
        id: row
        anchors.fill: parent
        sprite: need.sprite
        name: need.technologyName
        level: need.level
        targetLevel: need.targetLevel
        Accessible.ignored: true
    }
    FocusRing {}
    ActionHighlighter { technology: need.technologyId; actions: ["build_technology"] }
}
