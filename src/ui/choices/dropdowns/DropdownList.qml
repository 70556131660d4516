import QtQuick
import Zorna.Choices
import Zorna.Kit
import Zorna.Scrolling

// The open list of a dropdown, in front of everything in the window. A press beside it closes it.
DropdownListBase {
    id: list

    readonly property real rowHeight: Math.max(Theme.touch, 2.4 * Theme.textSize)
    // The height of the button that closes the list. Only a list with several choices has one: else the first choice
    // closes it.
    readonly property real footHeight: dropdown.multiSelect ? done.implicitHeight + 2 * Theme.small : 0
    // The room that an entry needs beside its text: for its picture, the check mark and the gap between them.
    readonly property real besideText: 2 * Theme.large + 24 + Theme.medium + Theme.small + Theme.detailSize + 2
    readonly property rect place: PlaceAt(field, Qt.size(width, height),
        Qt.size(dropdown.WidthOfEntries(measure.font) + besideText, rows.count * rowHeight + 2 * Theme.small
            + footHeight))

    anchors.fill: parent
    z: 1000
    scrollRect: scroll

    Label { id: measure; visible: false }
    Rectangle {
        readonly property color ground: Theme.raised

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
            anchors {
                fill: parent
                topMargin: Theme.small
                bottomMargin: Theme.small + list.footHeight
                leftMargin: 1
                rightMargin: 1
            }
            content: ListView {
                id: rows
                width: scroll.width
                height: scroll.height
                model: list.dropdown.entries
                delegate: DropdownItem {
                    width: rows.width
                    height: list.rowHeight
                    dropdown: list.dropdown
                    marked: list.dropdown.marked === index
                }
            }

            ScrollBar {}
        }
        TextButton {
            id: done
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: Theme.small }
            visible: list.dropdown.multiSelect
            textKey: "Generic.Done"
            onClicked: list.dropdown.CloseList()
        }
    }
    // Screen readers come last to what closes the list.
    Beside { z: -1; onClicked: list.dropdown.CloseList() }
}
