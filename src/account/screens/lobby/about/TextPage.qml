import QtQuick
import Zorna.Kit
import Zorna.Scrolling

// A long text to scroll through.
BoundedScrollRect {
    id: scroll

    readonly property alias text: label
    // Below the text.
    property alias footer: foot.data
    readonly property real sideMargin: Math.max(Theme.huge, (width - Theme.readableWidth) / 2)

    horizontal: false
    content: Column {
        width: scroll.width
        topPadding: Theme.large
        bottomPadding: Theme.huge
        leftPadding: scroll.sideMargin
        rightPadding: scroll.sideMargin
        spacing: Theme.huge

        Label { id: label; width: scroll.width - 2 * scroll.sideMargin }
        Column { id: foot; width: label.width }
    }

    ScrollBar {}
}
