import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit
import Zorna.Movements

// How many fleets, expeditions and searches are under way, of how many; full ones are red. At the end the switch
// between the two views of a list, where there is one.
FleetsAndExpeditionsHeaderBase {
    id: header

    implicitWidth: 320
    implicitHeight: Theme.touch
    viewToggle: toggle

    Row {
        id: row
        anchors.verticalCenter: parent.verticalCenter
        spacing: Theme.large
        Repeater {
            // The figures change where they stand, and whoever listens to one stays on it.
            model: header.slots.length
            Row {
                readonly property var slot: header.slots[index]

                spacing: 6
                Accessible.role: Accessible.StaticText
                Accessible.name: what.text + " " + value.text
                Label { id: what; visible: false; textKey: slot.nameKey }
                Sprite {
                    anchors.verticalCenter: parent.verticalCenter
                    name: slot.sprite
                    size: 16
                    color: slot.full ? Theme.hostile : Theme.label
                }
                Figure {
                    id: value
                    anchors.verticalCenter: parent.verticalCenter
                    text: slot.text
                    color: slot.full ? Theme.hostileText : Theme.text
                    font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
                }
            }
        }
    }
    ViewToggle {
        id: toggle
        anchors { right: parent.right; rightMargin: -Theme.medium; verticalCenter: parent.verticalCenter }
        inGrid: header.isGridViewEnabled
    }
}
