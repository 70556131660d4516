import QtQuick
import Zorna.Kit
import Zorna.Scrolling

// A long text to scroll through.
BoundedScrollRect {
    id: scroll

    readonly property alias text: label
    // What stands below the text.
    property alias footer: foot.data
    readonly property real edge: Math.max(Theme.huge, Theme.edgeOf(width))

    content: Column {
        width: scroll.width
        topPadding: Theme.large
        bottomPadding: Theme.huge
        leftPadding: scroll.edge
        rightPadding: scroll.edge
        spacing: Theme.huge

        Label { id: label; width: scroll.width - 2 * scroll.edge }
        Column { id: foot; width: label.width }
    }

    ScrollBar {}
}
