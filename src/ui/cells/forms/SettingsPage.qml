import QtQuick
import Zorna.Kit
import Zorna.Scrolling

// The settings of a screen below each other. `below` is what stands before their end.
BoundedScrollRect {
    id: page

    default property alias rows: column.data
    property real below: 0
    // What the rows leave of it.
    readonly property real free: height - content.height

    anchors.fill: parent
    horizontal: false
    content: Item {
        width: page.width
        height: column.height + 2 * Theme.small + Math.max(page.below, Theme.bottomRoom)

        Column {
            id: column
            x: Theme.edgeOf(page.width) + Theme.small
            y: Theme.small
            width: page.width - 2 * x
        }
    }
}
