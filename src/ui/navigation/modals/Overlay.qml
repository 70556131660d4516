import QtQuick
import Zorna.Kit
import Zorna.Navigation

// The last item of every scene: it holds the scene's modals, and the toast in front of them. Both keep clear of the
// on-screen keyboard.
OverlayContentRoot {
    anchors { fill: parent; bottomMargin: Theme.keyboardRoom }
    toolTip: toast

    // The header of the screens, whose place the toast takes.
    property alias header: toast.header

    Toast { id: toast; z: 1 }
}
