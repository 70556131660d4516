import QtQuick
import Zorna.Kit

// A part of a screen that opens and closes, and moves what stands below. However often `shown` changes on the way, it
// ends as that says. Its content can grow and shrink at any time.
Item {
    id: flyOut

    default property alias content: column.data
    property alias spacing: column.spacing
    property bool shown: true
    // How far the part is open, from 0 to 1.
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
