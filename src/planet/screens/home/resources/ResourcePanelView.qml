import QtQuick
import Zorna.Cells
import Zorna.Frame
import Zorna.Home
import Zorna.Images
import Zorna.Kit
import Zorna.Marks
import Zorna.Rewards

// The resources stand in a bar across the screen. The details hang from it and dim all that is below.
ResourcePanel {
    id: panel

    readonly property bool isOpen: opened >= 0
    // The height that the bar takes from the screens below it.
    readonly property real barHeight: bar.height
    readonly property real cellWidth: bar.width / (cells.length + 1)

    // Screen readers come first to what is open, and last to what closes it.
    Loader {
        z: 1
        x: (parent.width - width) / 2
        y: bar.height + Theme.small
        width: Math.min(parent.width - 2 * Theme.large, Theme.dialogWidth)
        active: panel.isOpen
        sourceComponent: ResourceCard {
            resource: panel.cells[Math.max(0, panel.opened)]
            details: panel.details
            canTrade: panel.canTrade
            tip: Math.max(Theme.huge, Math.min(width - Theme.huge, bar.x
                + (panel.opened + 0.5) * panel.cellWidth - parent.x))
            onTrade: panel.Trade()
        }
    }
    UnifiedTextGroup {
        id: bar
        anchors.horizontalCenter: parent.horizontalCenter
        width: Math.min(parent.width - 2 * Theme.tiny, Theme.readableWidth * 1.15)
        height: row.height

        Row {
            id: row

            Repeater {
                model: panel.cells.length
                ResourceCell {
                    width: panel.cellWidth
                    resource: panel.cells[index]
                    open: panel.opened === index
                    onClicked: panel.Toggle(index)

                    // Rewards fly to the cell of their resource.
                    ResourceAttractor { type: panel.cells[index].type }
                    ActionHighlighter { resource: panel.cells[index].type; goesWhenPressed: true }
                }
            }
            DarkMatterButton {
                width: panel.cellWidth
                ResourceAttractor { type: "darkMatter" }
                ActionHighlighter { resource: "darkMatter"; goesWhenPressed: true }
            }
        }
    }
    Pressable {
        z: -1
        anchors { fill: parent; topMargin: -Theme.vast * 4 }
        visible: panel.isOpen
        activeFocusOnTab: false
        nameKey: "Generic.Close"
        Accessible.name: name
        onClicked: panel.CloseAllTooltips()
        Rectangle { anchors.fill: parent; color: Theme.shade }
    }
}
