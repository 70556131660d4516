import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Scrolling

// The settings of a screen below each other, and a world that rises in the room that they leave. `below` is what stands
// before their end.
BoundedScrollRect {
    id: page

    default property alias rows: column.data
    property real below: 0
    readonly property real free: height - content.height

    anchors.fill: parent
    Planet {
        z: -1
        x: page.width / 2 - size * (page.width < 1.5 * size ? 0.3 : 0.5)
        y: page.height - Math.min(size * 0.57, page.free - Theme.huge)
        visible: page.free > 120
        look: "terra-4711"
        size: Math.max(420, Math.min(1.1 * Theme.readableWidth, 1.5 * page.free))
        opacity: 0.8
    }
    SoftEnds {}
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
