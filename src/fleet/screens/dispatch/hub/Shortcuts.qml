import QtQuick
import Zorna.Cells
import Zorna.Dispatch
import Zorna.Kit
import Zorna.Scrolling

// The player's other planets and moons in a row, to send a fleet there.
ShortcutsBase {
    id: shortcuts

    // How far the row reaches over the margins around it.
    property real reach: 0

    implicitHeight: visible ? row.height : 0

    BoundedScrollRect {
        x: -shortcuts.reach
        width: parent.width + 2 * shortcuts.reach
        height: row.height
        horizontal: true
        vertical: false
        clip: true
        content: Row {
            id: row
            leftPadding: shortcuts.reach > 0 ? Theme.tiny : 0
            rightPadding: shortcuts.reach
            Repeater {
                model: shortcuts.worlds
                OwnWorld {
                    size: 52
                    world: modelData
                    chosen: index === shortcuts.chosen
                    onClicked: shortcuts.Choose(index)
                }
            }
        }
    }
}
