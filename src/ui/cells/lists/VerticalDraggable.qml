import QtQuick
import Zorna.Kit
import Zorna.Layouts

// An entry of a list that the player puts in order:
// `FlowLayoutGroup { childForceExpandWidth: true; VerticalDraggable {} }`. While the list is not being sorted it shows
// no grip.
Item {
    id: row

    default property alias content: place.data
    property bool sortable: true
    // What the entry is, for screen readers.
    property string name
    readonly property alias dragging: grip.dragging

    implicitWidth: parent ? parent.width : 0
    implicitHeight: Math.max(52, place.childrenRect.height)
    Behavior on y {
        enabled: row.parent && row.parent.sorting && !grip.dragging
        NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic }
    }

    Rectangle {
        anchors.fill: parent
        visible: row.sortable
        radius: Theme.controlRadius
        color: Theme.raised
        border { width: grip.dragging || grip.activeFocus ? 2 : 0; color: Theme.chosen }
    }
    Draggable {
        id: grip
        width: row.sortable ? Theme.touch : 0
        height: parent.height
        visible: row.sortable
        name: row.name
        Accessible.name: move.text + " " + row.name

        Label { id: move; visible: false; textKey: "List.Move" }
        Icon {
            anchors.centerIn: parent
            glyph: Glyphs.drag
            size: Theme.textSize
            color: grip.dragging ? Theme.chosen : Theme.label
        }
    }
    Item { id: place; anchors { left: grip.right; right: parent.right; top: parent.top; bottom: parent.bottom } }
}
