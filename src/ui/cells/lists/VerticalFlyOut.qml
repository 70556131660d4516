import QtQuick
import Zorna.Kit

// A part of a screen that opens and closes; what stands below it follows. However often that changes on the way, it
// ends as `shown` says. What is in it can grow and shrink at any time.
Item {
    id: flyOut

    default property alias content: column.data
    property alias spacing: column.spacing
    property bool shown: true
    // From 0 to 1 while it opens.
    property real opening: shown ? 1 : 0

    implicitWidth: column.implicitWidth
    implicitHeight: column.implicitHeight * opening
    height: implicitHeight
    visible: opening > 0
    clip: opening < 1
    Behavior on opening { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic } }

    Column {
        id: column
        width: parent.width
        opacity: flyOut.opening
    }
}
