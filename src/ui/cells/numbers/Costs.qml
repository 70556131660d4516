import QtQuick
import Zorna.Cells
import Zorna.Kit

// What a step takes: its name, how long it lasts, and below them what it costs, three in a line.
Column {
    id: all

    // `PriceFace` each.
    property alias costs: list.model
    property alias title: title
    property alias duration: duration

    spacing: Theme.medium

    Item {
        width: parent.width
        height: Math.max(title.height, duration.height)
        visible: title.text || duration.text

        Caption {
            id: title
            anchors {
                left: parent.left
                right: clock.left
                rightMargin: Theme.small
                verticalCenter: parent.verticalCenter
            }
        }
        Icon {
            id: clock
            anchors { right: duration.left; rightMargin: 6; verticalCenter: parent.verticalCenter }
            visible: duration.text
            glyph: Glyphs.clock
            size: Theme.detailSize
        }
        Figure {
            id: duration
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            color: Theme.heading
            font.weight: Font.DemiBold
        }
    }
    UnifiedTextGroup {
        width: parent.width
        height: grid.height
        visible: list.count > 0

        Grid {
            id: grid
            columns: 3
            columnSpacing: Theme.small
            rowSpacing: Theme.small + 2

            Repeater {
                id: list
                ResourceDisplay { width: (all.width - 2 * Theme.small) / 3; cost: modelData }
            }
        }
    }
}
