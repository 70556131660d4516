import QtQuick
import Zorna.Kit

// The buttons of a dialog: side by side and equally wide, or one below the other when a caption needs more room.
Grid {
    id: row

    readonly property int count: visibleChildren.length
    readonly property real share: (width - (count - 1) * spacing) / Math.max(1, count)
    readonly property bool fits: visibleChildren.every(button => button.neededWidth <= share)
    readonly property real buttonWidth: fits ? share : width

    visible: children.length > 0
    columns: fits ? Math.max(1, count) : 1
    spacing: Theme.medium
}
