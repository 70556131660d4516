import QtQuick
import Zorna.Kit
import Zorna.Scrolling

// Chips beside each other. What doesn't fit is swiped into sight; the row reaches over the screen's margins.
BoundedScrollRect {
    id: scroll

    default property alias chips: row.data
    property real margin: Theme.large
    property Item shown

    // Brings a chip into sight, also when the screen is turned later.
    function show(chip) {
        shown = chip
        const hidden = content.width - width
        if (hidden > 0)
            SetNormalizedPosition(Math.max(0, Math.min(1, (row.x + chip.x + (chip.width - width) / 2) / hidden)), 0)
    }

    onWidthChanged: if (shown) Qt.callLater(show, shown)
    horizontal: true
    vertical: false
    implicitHeight: Math.max(Theme.touch, row.height)
    content: Item {
        width: row.width + 2 * scroll.margin
        height: scroll.height

        Row { id: row; x: scroll.margin; anchors.verticalCenter: parent.verticalCenter; spacing: Theme.small }
    }
}
