import QtQuick
import Zorna.Choices
import Zorna.Kit
import Zorna.Scrolling

// The open list of a dropdown, in front of everything in the window. A press beside it closes it.
Item {
    id: list

    required property LocalizedDropdownBase dropdown
    readonly property int marked: dropdown.marked
    readonly property real rowHeight: Math.max(Theme.touch, 2.4 * Theme.textSize)
    readonly property rect place: dropdown.PlaceOfList(width, height, rows.count * rowHeight + 2 * Theme.small)

    anchors.fill: parent
    z: 1000

    MouseArea {
        anchors.fill: parent
        onPressed: list.dropdown.CloseList()
        onWheel: {}
    }
    Rectangle {
        x: list.place.x
        y: list.place.y
        width: list.place.width
        height: list.place.height
        radius: Theme.controlRadius
        color: Theme.raised
        border { width: 1; color: Theme.hairline }
        opacity: 0
        NumberAnimation on opacity { to: 1; duration: Theme.quick }

        BoundedScrollRect {
            id: scroll
            anchors { fill: parent; topMargin: Theme.small; bottomMargin: Theme.small; leftMargin: 1; rightMargin: 1 }
            horizontal: false
            content: ListView {
                id: rows
                width: scroll.width
                height: scroll.height
                model: list.dropdown.entries
                delegate: DropdownItem {
                    width: rows.width
                    height: list.rowHeight
                    dropdown: list.dropdown
                    marked: list.marked === index
                }
            }
        }
    }

    // The entry that the arrow keys come to stays in sight.
    onMarkedChanged: showMarked()
    function showMarked() {
        const hidden = rows.count * rowHeight - scroll.height
        if (hidden > 0)
            scroll.SetNormalizedPosition(1 - Math.max(0, Math.min(1, ((dropdown.marked + 0.5) * rowHeight - scroll.height / 2) / hidden)), 1)
    }
    Component.onCompleted: showMarked()
}
