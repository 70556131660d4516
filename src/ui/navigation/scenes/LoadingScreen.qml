import QtQuick
import Zorna.Kit
import Zorna.Scenes

// Keeps presses from a scene until its data are there. Who does not wait long reads nothing; who waits longer reads for
// what.
Item {
    id: cover
    anchors.fill: parent

    MouseArea { anchors.fill: parent }
    Column {
        id: note

        property bool isLate: false

        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 0.2 * parent.height }
        width: Math.min(parent.width - 2 * Theme.huge, Theme.readableWidth)
        spacing: Theme.large
        opacity: 0

        BusyDots { anchors.horizontalCenter: parent.horizontalCenter }
        Label {
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            textKey: note.isLate ? "Splash.Waiting" : "Splash.Loading"
        }
        Label {
            id: hint
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            color: Theme.label
            font.pixelSize: Theme.detailSize

            HintsManager { text: hint }
        }
    }
    SequentialAnimation {
        running: cover.visible
        PropertyAction { target: note; property: "isLate"; value: false }
        PropertyAction { target: note; property: "opacity"; value: 0 }
        PauseAnimation { duration: 500 }
        NumberAnimation { target: note; property: "opacity"; to: 1; duration: Theme.calm }
        PauseAnimation { duration: 2500 }
        PropertyAction { target: note; property: "isLate"; value: true }
    }
}
