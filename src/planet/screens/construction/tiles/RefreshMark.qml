import QtQuick
import Zorna.Kit

// Turns in a corner of what is under way while the server is being asked how far it is.
Loader {
    anchors { left: parent.left; top: parent.top; margins: 5 }
    sourceComponent: BusyDots {
        width: 12
        height: 12
        color: Theme.label
        opacity: 0
        // An answer that comes quickly needs no sign of waiting.
        SequentialAnimation on opacity {
            PauseAnimation { duration: 500 }
            NumberAnimation { to: 1; duration: Theme.calm }
        }
    }
}
