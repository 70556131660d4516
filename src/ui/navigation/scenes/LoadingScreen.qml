import QtQuick
import Zorna.Kit
import Zorna.Scenes

// Keeps presses from a scene until its data are there. A player who has to wait longer reads what for.
Item {
    id: cover

    property bool canLeave: false
    property alias leaveButton: leave

    anchors.fill: parent

    MouseArea { anchors.fill: parent }
    Column {
        id: note

        property bool isLate: false
        property bool isVeryLate: false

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
        TextButton {
            id: leave
            width: parent.width
            visible: cover.canLeave && note.isVeryLate
            textKey: "NetworkError.RetryButton"
        }
    }
    SequentialAnimation {
        running: cover.visible
        PropertyAction { target: note; properties: "isLate,isVeryLate"; value: false }
        PropertyAction { target: note; property: "opacity"; value: 0 }
        PauseAnimation { duration: 500 }
        NumberAnimation { target: note; property: "opacity"; to: 1; duration: Theme.calm }
        PauseAnimation { duration: 2500 }
        PropertyAction { target: note; property: "isLate"; value: true }
        PauseAnimation { duration: 5000 }
        PropertyAction { target: note; property: "isVeryLate"; value: true }
    }
}
