import QtQuick
import Zorna.Kit
import Zorna.Layouts
import Zorna.Scrolling

// A small table, filled by `SetColumns` and `AddItem`. One that is too wide is drawn aside.
DataGridBase {
    id: grid

    // The colour behind the table.
    property color ground: Theme.surface

    spacingX: 2
    spacingY: 2
    content: cells
    headerTemplate: DataHeaderCell {}
    cellTemplate: DataCell {}
    Accessible.role: Accessible.Table

    BoundedScrollRect {
        id: view
        anchors.fill: parent
        horizontal: true
        vertical: false
        content: Item { id: cells }
    }
    // A shade that says that there is more to the right.
    Rectangle {
        anchors { right: parent.right; top: parent.top; bottom: parent.bottom }
        width: Theme.vast
        opacity: grid.implicitWidth > grid.width && view.normalizedPosition.x < 0.99 ? 1 : 0
        gradient: Gradient {
            orientation: Gradient.Horizontal
            GradientStop { position: 0; color: Qt.alpha(grid.ground, 0) }
            GradientStop { position: 1; color: grid.ground }
        }
        Behavior on opacity { NumberAnimation { duration: Theme.quick } }
    }
}
