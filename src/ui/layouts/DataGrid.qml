import QtQuick
import Zorna.Kit
import Zorna.Layouts
import Zorna.Scrolling

// A small table, filled by `SetColumns` and `AddItem`. One that is too wide is drawn aside.
DataGridBase {
    spacingX: 2
    spacingY: 2
    content: cells
    headerTemplate: DataHeaderCell {}
    cellTemplate: DataCell {}
    Accessible.role: Accessible.Table

    BoundedScrollRect {
        anchors.fill: parent
        vertical: false
        content: Item { id: cells }
    }
}
