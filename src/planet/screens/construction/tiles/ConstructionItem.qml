import QtQuick
import Zorna.Cells
import Zorna.Construction
import Zorna.Images
import Zorna.Kit

// The tile of a technology among the others.
ConstructionItemBase {
    id: item

    implicitWidth: 64
    implicitHeight: 64
    button: tile

    TechnologyTile {
        id: tile
        anchors.fill: parent
        sprite: item.sprite
        level.text: item.level + (item.bonus ? " <font color=\"" + Theme.good + "\">" + item.bonus + "</font>" : "")
        chosen: item.isChosen
        locked: item.isLocked
        progress: item.isRunning ? item.progress : -1
        time.text: item.remaining
        Accessible.name: item.name + " " + item.level
    }
    // It is being built elsewhere, too.
    Loader {
        anchors { right: parent.right; top: parent.top; margins: 4 }
        active: item.elsewhere && !item.isRunning
        sourceComponent: Row {
            spacing: 1
            Sprite { name: item.elsewhereSprite; size: 12; color: Theme.chosen }
            Figure { visible: item.elsewhere !== "0"; text: item.elsewhere; color: Theme.chosen; font { pixelSize: 9; weight: Font.Bold } }
        }
    }
}
